#include "store/ShownPurse.h"

#include <cstdlib>

#include "core/wallet/GameConstan.h"
#include "core/wallet/WalletNews.h"
#include "engine/time/Tween.h"

void CountTo(Text& text, int number, float seconds) {
    const int shown = std::atoi(text.Shown().c_str());
    Tween::Count(text, shown, number, seconds, [&text](int now) { text.Show(now); }).Real();
}

void ShownPurse::OnCreate() {
    ShowWithout(0, 0);
    const auto follow = [this] {
        CountTo(*txtCoins, GameConstan::GetCoin(), 1);
        CountTo(*txtGems, GameConstan::GetGem(), 1);
    };
    WalletNews.chestClaimed.Listen(*this, follow);
    WalletNews.moneyChanged.Listen(*this, [follow](bool atOnce) {
        if (atOnce) follow();
    });
}

void ShownPurse::ShowWithout(int coins, int gems) {
    txtCoins->Show(GameConstan::GetCoin() - coins);
    txtGems->Show(GameConstan::GetGem() - gems);
}

#include "store/ShownPurse.h"

#include <cstdlib>

#include "core/screen/GameSupportUI.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/WalletNews.h"

void CountTo(Text& text, int number, float seconds) {
    GameSupportUI::OnPlayCountEffect(std::atoi(text.Shown().c_str()), number, seconds, text);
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

#include "store/ShownPurse.h"

#include "core/wallet/GameConstan.h"
#include "core/wallet/WalletNews.h"
#include "ui/bar/Counter.h"

void ShownPurse::OnCreate() {
    ShowWithout(0, 0);
    const auto follow = [this] {
        Counter::On(*txtCoins).CountTo(GameConstan::GetCoin());
        Counter::On(*txtGems).CountTo(GameConstan::GetGem());
    };
    WalletNews.chestClaimed.Listen(*this, follow);
    WalletNews.moneyChanged.Listen(*this, [follow](bool atOnce) {
        if (atOnce) follow();
    });
}

void ShownPurse::ShowWithout(int coins, int gems) {
    Counter::On(*txtCoins).Show(GameConstan::GetCoin() - coins);
    Counter::On(*txtGems).Show(GameConstan::GetGem() - gems);
}

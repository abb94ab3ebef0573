/*
 * Shows the player's coins and gems, on request less an amount still on its way, and counts up to
 * the real balance when Purse::isShown is announced.
 */
#include "store/ShownPurse.h"

#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "ui/bar/Counter.h"

void ShownPurse::OnCreate() {
    ShowWithout(0, 0);
    Purse::isShown.Listen(*this, [this] {
        Counter::On(*txtCoins).CountTo(GameConstan::GetCoin());
        Counter::On(*txtGems).CountTo(GameConstan::GetGem());
    });
}

void ShownPurse::ShowWithout(int coins, int gems) {
    Counter::On(*txtCoins).Show(GameConstan::GetCoin() - coins);
    Counter::On(*txtGems).Show(GameConstan::GetGem() - gems);
}

/*
 * Pays for the ware in the upgrade popup, tells whether a restaurant is fully upgraded, and closes
 * a lesson.
 */
#include "reserve/SpareUpgrades.h"

#include <algorithm>

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/Purse.h"
#include "engine/store/Preferences.h"
#include "lessons/TutorialUpgrade.h"
#include "upgrades/SetInfoProduct.h"

bool SpareUpgrades::OnCaculateCoinUpgrade() {
    const DragProductUpgrade* ware = SetInfoProduct::instance->dragProduct.Get();
    if (!ware || !ware->offer) return false;
    if (ware->ware.restaurant.id == GameSupport::BURGER)
        QuenorAnalyticsManager::Coin_spending_upgrade(ware->offer->price);
    const Payment payment = ware->offer->FromPurse();
    // Coins and gems leave the purse in one payment, and only if together they cover the price.
    // Otherwise nothing is taken and the caller gets false.
    if (payment.isCovered) Purse::Pay({.coin = payment.coins, .whisk = payment.gems}, Why::Upgrade);
    return payment.isCovered;
}

// The ice cream restaurant is answered for by the seafood one.
bool SpareUpgrades::isFullUpgradeResCurrent() {
    const Restaurant& current = GameSetting.ChosenRestaurant();
    // The smaller id is asked about, so lower restaurants answer for themselves. This relies on
    // the order of the ids.
    return GameSetting.isFullUpgradeInRestaurant(RestaurantOf(std::min(current.id, GameSupport::SEAFOOD)));
}

void SpareUpgrades::FinishUpgradeCoke() {
    // The stored mark outlasts this run of the game; the flag below ends the lesson in the present
    // one.
    Preferences::SetInt("TutorialUpgradeCoke", 1);
    UpgradeLesson::isTutorial = false;
    TutorialUpgrade::instance->object.Hide();
}

/*
 * Works out which upgrades a kitchen has, in two ways. BuyUpgrades replays the evenings before a
 * level through a Shopper, restaurant by restaurant, and stores the steps it ends with. GoShopping
 * instead spends the coins that GameConstan holds now, and pays for each upgrade before it stores
 * it.
 */
#include "Purse.h"

#include <fmt/format.h>

#include <algorithm>

#include "Shopper.h"
#include "core/state/KitchenItems.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"

namespace {
std::vector<Shopper::Ware> WaresOf(const Restaurant& restaurant) {
    std::vector<Shopper::Ware> wares;
    const std::string sold =
        fmt::format("SELECT IdProduct, Rank, UnlockLevel, Coins, Advice FROM Upgrade{} WHERE Coins > 0 ORDER BY Advice",
                    restaurant.levels);
    for (const Row& row : ConnectDB().All(sold))
        wares.push_back({row.Int(0), row.Int(1), row.Int(2), row.Int(3), row.Int(4)});
    return wares;
}

// Whoever plays for another star has won the whole restaurant before, once for each star.
Shopper ShopperAt(int level, int stars) {
    // One Shopper goes through all restaurants up to this one. For level's own restaurant and 3
    // stars it sees classes 1 and 2 whole, then class 3 up to the level before; earlier
    // restaurants count with class 1 only.
    Shopper shopper;
    for (const Restaurant& restaurant : Restaurants) {
        const bool isHere = restaurant.Has(level);
        const int rounds = isHere ? stars : 1;
        const std::string evenings = fmt::format(
            "SELECT Level, Class, Earns FROM GamePlay{} WHERE Class <= ? ORDER BY Class, Level", restaurant.levels);
        shopper.Enter(WaresOf(restaurant));
        for (const Row& evening : ConnectDB().All(evenings, rounds)) {
            const int won = evening.Int(0);
            const int round = evening.Int(1);
            // Leaves before Shop, so the evening about to be played earns nothing yet.
            if (isHere && round == rounds && won >= level) break;
            // In the first round the shop is open as far as the next level, later as far as the
            // restaurant's last.
            shopper.Shop(round == 1 ? won + 1 : restaurant.lastLevel, evening.Int(2));
        }
        if (isHere) break;
    }
    return shopper;
}
}  // namespace

void BuyUpgrades(int level, int stars, Upgrades upgrades) {
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const Shopper shopper = upgrades == Upgrades::Own ? ShopperAt(level, stars) : Shopper();
    for (const KitchenItem& item : KitchenItems(restaurant)) {
        const int step = upgrades == Upgrades::Full ? 3 : shopper.StepOf(item.product);
        // Steps count from 1: with firstLevel 10, step 3 is stored as 12.
        Preferences::SetInt(item.key, item.firstLevel + step - 1);
    }
}

void GoShopping(int level) {
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const auto items = KitchenItems(restaurant);
    for (const Shopper::Ware& ware : WaresOf(restaurant)) {
        const auto item = std::ranges::find(items, ware.product, &KitchenItem::product);
        const int better = item->firstLevel + ware.step - 1;
        // An upgrade is bought only from the step right below it, so none is skipped.
        if (item->Level() != better - 1 || ware.opens > GameConstan::GetLevelOpen()) continue;
        // Goes on rather than stopping: a cheaper ware further down the advice may still be
        // affordable.
        if (ware.coins > GameConstan::GetCoin()) continue;
        GameConstan::BuyUpgrade(ware.coins, 0);
        DataSyncUtils::SetInt(item->key, better);
    }
}

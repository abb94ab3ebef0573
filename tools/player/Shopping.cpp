/*
 * Replays a player's earnings and purchases within one restaurant, to set up its kitchen or to
 * tell what coins remain. ShopperAt does the replay for both BuyUpgrades and CoinsLeftAt. The last
 * two functions leave it aside and ask RecommendedIn what the shop advises now.
 */
#include "Shopping.h"

#include <fmt/format.h>

#include "Shopper.h"
#include "Thrift.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"
#include "upgrades/Wares.h"

namespace {
std::vector<Shopper::Ware> SoldIn(const Restaurant& restaurant) {
    std::vector<Shopper::Ware> wares;
    const std::string sold = fmt::format(
        "SELECT IdProduct, Rank, UnlockLevel, Coins, Advice FROM Upgrade{} WHERE Coins > 0", restaurant.levels);
    for (const Row& row : ConnectDB().All(sold))
        wares.push_back({row.Int(0), row.Int(1), row.Int(2), row.Int(3), row.Int(4)});
    return wares;
}

// A player who comes for another star has won the whole restaurant before, once for each star.
Shopper ShopperAt(int level, int stars) {
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const std::string evenings = fmt::format(
        "SELECT Level, Class, Earns FROM GamePlay{} WHERE Class <= ? ORDER BY Class, Level", restaurant.levels);
    Shopper shopper;
    // Only this restaurant is entered, so evenings in earlier ones add no coins here.
    shopper.Enter(SoldIn(restaurant), restaurant.firstLevel);
    for (const Row& evening : ConnectDB().All(evenings, stars)) {
        const int won = evening.Int(0);
        const int round = evening.Int(1);
        // The evening at level itself is still to be played. For level 5 and 2 stars, all of class
        // 1 counts, and class 2 up to level 4.
        if (round == stars && won >= level) break;
        shopper.Shop(round == 1 ? won + 1 : restaurant.lastLevel + 1, evening.Int(2));
    }
    return shopper;
}
}  // namespace

void BuyUpgrades(int level, int stars, Upgrades upgrades) {
    // None takes the steps of a Shopper that has entered no restaurant; Full doesn't ask the
    // Shopper at all.
    const Shopper shopper = upgrades == Upgrades::Own ? ShopperAt(level, stars) : Shopper();
    for (const Ware& ware : WaresOf(RestaurantOfLevel(level))) {
        const int rank = upgrades == Upgrades::Full ? Ware::kBest : shopper.StepOf(ware.item.product);
        Preferences::SetInt(ware.item.key, ware.LevelAt(rank));
    }
}

// With 1 star, only first-class evenings below level count.
int CoinsLeftAt(int level) { return ShopperAt(level, 1).Purse(); }

// Null if nothing is recommended, if the ware has no next offer, or if its price can't be paid.
const Ware* NextPurchase(const Restaurant& restaurant) {
    const Ware* ware = RecommendedIn(restaurant);
    const std::optional<Offer> offer = ware ? ware->Next() : std::nullopt;
    return offer && IsPayable(offer->price, offer->priceGem) ? ware : nullptr;
}

// Here 0 means that nothing is recommended. A price in gems isn't included.
int PriceOfNext(const Restaurant& restaurant) {
    const Ware* ware = RecommendedIn(restaurant);
    return ware ? ware->Next()->price : 0;
}

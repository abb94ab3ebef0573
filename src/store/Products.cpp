/*
 * Builds the catalogue of everything sold for money, anew on each call, from the game settings and
 * a few fixed prices and amounts. Of and Named both search such a fresh list and hand back a copy,
 * so a product holds the amounts of the moment it was asked for, such as the coins now in the
 * pantry.
 */
#include "store/Products.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameData.h"
#include "numbers/DataManager.h"

namespace {
constexpr int iapCoin1 = 1500, iapCoin2 = 4000, iapCoin3 = 8000;

// Names the contents of a pack as a reward; fields left out here keep their defaults. C++20 wants
// the names in the order in which ModelReward declares them.
ModelReward GoodsIn(const StoreReward& pack) {
    return {.whisk = pack.gems,
            .boostIce = pack.timeStop,
            .boostCake = pack.lollipop,
            .boostServe = pack.serveFast,
            .boostPan = pack.noBurn,
            .boostX2 = pack.doubleCoin,
            .boostTime = pack.fastCook,
            .tickets = pack.tickets};
}
}  // namespace

std::vector<Product> Product::All() {
    const Economy& shop = GameSetting;
    std::vector<Product> all;
    const auto add = [&all](Kind sort, std::string_view name, float price, const ModelReward& brings) {
        // A product's number is the count of its kind already listed: "bundle3" finds two bundles
        // and gets 2. Adding one in the middle shifts the numbers of those after it.
        const int before = static_cast<int>(std::ranges::count(all, sort, &Product::kind));
        all.push_back({sort, before, fmt::format("com.brennic.tavolin.{}", name), price, brings});
    };
    add(Gems, "gems1", shop.moneyPack1, {.whisk = shop.iapGem1});
    add(Gems, "gems2", shop.moneyPack2, {.whisk = shop.iapGem2});
    add(Gems, "gems3", shop.moneyPack3, {.whisk = shop.iapGem3});
    add(Gems, "gems4", shop.moneyPack4, {.whisk = shop.iapGemPackGem1});
    add(Gems, "gems5", shop.moneyPack5, {.whisk = shop.iapGemPackGem2});
    add(Gems, "gems6", shop.moneyPack6, {.whisk = shop.iapGemPackGem3});
    add(Coins, "coins1", 0.99f, {.coin = iapCoin1});
    add(Coins, "coins2", 1.99f, {.coin = iapCoin2});
    add(Coins, "coins3", 3.99f, {.coin = iapCoin3});
    add(Bundle, "bundle1", 6.99f, GoodsIn(shop.rewardIAPBundles[0]));
    add(Bundle, "bundle2", 12.99f, GoodsIn(shop.rewardIAPBundles[1]));
    add(Bundle, "bundle3", 59.99f, GoodsIn(shop.rewardIAPBundles[2]));
    add(Bundle, "bundle4", 199.99f, GoodsIn(shop.rewardIAPBundles[3]));
    // Number 0 has the usual price and number 1 the sale price; both bring the same goods.
    add(StarterPack, "starterpack", shop.moneyStarterPack, DataManager::rewardBuyStarterPack);
    add(StarterPack, "starterpacksale", shop.moneyStarterPackSale, DataManager::rewardBuyStarterPack);
    add(Pantry, "pantry", shop.moneyPantry, {.coin = GameData::totalCoinPantry()});
    add(Membership, "vip1new", 3.99f, GoodsIn(shop.rewardIAPVip[0]));
    add(Membership, "vip2", 49.99f, GoodsIn(shop.rewardIAPVip[1]));
    add(Membership, "vip3new", 199.99f, GoodsIn(shop.rewardIAPVip[2]));
    return all;
}

// Expects a pair that the list contains, such as Gems with 0 to 5.
Product Product::Of(Kind kind, int number) {
    const std::vector<Product> all = All();
    return *std::ranges::find_if(all, [&](const Product& one) { return one.kind == kind && one.number == number; });
}

// Compares the whole id, prefix included, so the bare name "gems1" finds nothing and gives
// nullopt.
std::optional<Product> Product::Named(std::string_view id) {
    const std::vector<Product> all = All();
    const auto found = std::ranges::find(all, id, &Product::id);
    return found == all.end() ? std::nullopt : std::optional(*found);
}

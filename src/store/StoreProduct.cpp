/*
 * Lists everything sold for money, with prices and contents taken from the game settings and the
 * constants below. The list is built anew on each call, and both lookups search it: Of by kind and
 * number, for the game's own shelves and popups, and Named by the id that a store knows. Both
 * return copies, which don't follow later changes.
 */
#include "store/StoreProduct.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameData.h"

namespace {
constexpr int iapCoin1 = 1500, iapCoin2 = 4000, iapCoin3 = 8000;
constexpr int iapCoinPack1 = 20000, iapCoinPack2 = 30000, iapCoinPack3 = 50000;
constexpr int iapGemPack1 = 100, iapGemPack2 = 150, iapGemPack3 = 250;
}  // namespace

std::vector<StoreProduct> StoreProduct::All() {
    const Economy& shop = GameSetting;
    std::vector<StoreProduct> all;
    const auto add = [&all](Kind sort, std::string_view name, float price, const ModelReward& brings) {
        // The number is the count of products of this kind listed so far, so the order of the
        // calls matters: "bundles2" gets 1, "pack1" gets 4 and "normal" gets 7. New products of a
        // kind belong after its existing ones, or the numbers used with Of shift.
        const int before = static_cast<int>(std::ranges::count(all, sort, &StoreProduct::kind));
        all.push_back({sort, before, fmt::format("com.brennic.tavolin.{}", name), price, brings});
    };
    const struct {
        const char* name;
        float money;
        int gems;
    } packs[] = {
        {"gempack1", shop.moneyPack1, shop.iapGem1},          {"gempack2x1", shop.moneyPack2, shop.iapGem2},
        {"gempack3x1", shop.moneyPack3, shop.iapGem3},        {"gempack4", shop.moneyPack4, shop.iapGemPackGem1},
        {"gempack5x1", shop.moneyPack5, shop.iapGemPackGem2}, {"gempack6x1", shop.moneyPack6, shop.iapGemPackGem3}};
    // The single packs become Gems 0 to 5. The larger sets follow as 6 to 11 for three times and
    // 12 to 17 for five times, with price and gems multiplied alike. The count in their names
    // restarts at 1 for each size, so the second pack yields "gempack2x3" with 3 * iapGem2 gems.
    for (const auto& pack : packs) add(Gems, pack.name, pack.money, {.whisk = pack.gems});
    // These larger sets stand on no shelf: the service sells them in promotions of its own.
    for (const int times : {3, 5})
        for (int number = 1; const auto& pack : packs)
            add(Gems, fmt::format("gempack{}x{}", number++, times), pack.money * static_cast<float>(times),
                {.whisk = pack.gems * times});
    add(Coins, "coins1", 0.99f, {.coin = iapCoin1});
    add(Coins, "coins2", 1.99f, {.coin = iapCoin2});
    add(Coins, "coins3", 3.99f, {.coin = iapCoin3});
    add(Bundle, "bundles1", 6.99f, shop.rewardIAPBundles[0]);
    add(Bundle, "bundles2", 12.99f, shop.rewardIAPBundles[1]);
    add(Bundle, "bundles3", 59.99f, shop.rewardIAPBundles[2]);
    add(Bundle, "bundles4", 199.99f, shop.rewardIAPBundles[3]);
    add(Bundle, "pack1", 9.99f, {.coin = iapCoinPack1, .whisk = iapGemPack1});
    add(Bundle, "pack2", 14.99f, {.coin = iapCoinPack2, .whisk = iapGemPack2});
    add(Bundle, "pack3", 24.99f, {.coin = iapCoinPack3, .whisk = iapGemPack3});
    add(Bundle, "normal", 49.99f, shop.rewardIAPNormal);
    add(StarterPack, "starterpack", shop.moneyStarterPack, GameSetting.rewardBuyStarterPack);
    add(StarterPack, "starterpacksale", shop.moneyStarterPackSale, GameSetting.rewardBuyStarterPack);
    // Holds the coins in the jar at this moment. Once the jar is reset, a newly built product
    // brings 0, so whoever hands out the coins must get the product before the reset.
    add(Pantry, "coinspack1", shop.moneyPantry, {.coin = GameData::totalCoinPantry});
    add(Membership, "vip1new", 3.99f, shop.rewardIAPVip[0]);
    add(Membership, "vip2", 49.99f, shop.rewardIAPVip[1]);
    add(Membership, "vip3new", 199.99f, shop.rewardIAPVip[2]);
    return all;
}

// The pair has to be in the list; Pantry, for one, has just number 0.
StoreProduct StoreProduct::Of(Kind kind, int number) {
    const std::vector<StoreProduct> all = All();
    return *std::ranges::find_if(all,
                                 [&](const StoreProduct& one) { return one.kind == kind && one.number == number; });
}

// An unknown id gives nullopt, by which PretendStore refuses a purchase. The id must be complete,
// with its prefix.
std::optional<StoreProduct> StoreProduct::Named(std::string_view id) {
    const std::vector<StoreProduct> all = All();
    const auto found = std::ranges::find(all, id, &StoreProduct::id);
    return found == all.end() ? std::nullopt : std::optional(*found);
}

#include "upgrades/Wares.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/storage/DataSyncUtils.h"
#include "core/storage/GameDatabase.h"
#include "engine/store/Log.h"

namespace {
using enum GameSupport::RESTAURANT_NAME;

constexpr std::array kFromTwo{2, 3, 4};
constexpr std::array kOnlyOne{1, 1, 1};

// clang-format off
constexpr Ware kWares[] = {
    {BURGER, 1, "item1", kFromTwo}, {BURGER, 2, "710", kFromTwo}, {BURGER, 3, "item3"}, {BURGER, 4, "654"},
    {BURGER, 10, "item8"}, {BURGER, 9, "item10"}, {BURGER, 6, "item9"}, {BURGER, 7, "655"}, {BURGER, 8, "670"},
    {BURGER, 5, "item7"},

    {CAKE_SHOP, 3, "item13"}, {CAKE_SHOP, 13, "716", kOnlyOne}, {CAKE_SHOP, 2, "item12"}, {CAKE_SHOP, 14, "item16"},
    {CAKE_SHOP, 1, "item11"}, {CAKE_SHOP, 9, "item20"}, {CAKE_SHOP, 10, "item18"}, {CAKE_SHOP, 11, "item22"},
    {CAKE_SHOP, 6, "item19"}, {CAKE_SHOP, 7, "item21"}, {CAKE_SHOP, 8, "item23"}, {CAKE_SHOP, 4, "item14"},
    {CAKE_SHOP, 5, "item15"}, {CAKE_SHOP, 12, "item17"},

    {MEXICAN, 1, "item37"}, {MEXICAN, 2, "item1"}, {MEXICAN, 3, "item38"}, {MEXICAN, 4, "item44"},
    {MEXICAN, 17, "item39"}, {MEXICAN, 6, "item45"}, {MEXICAN, 7, "item52"}, {MEXICAN, 16, "item51"},
    {MEXICAN, 11, "item46"}, {MEXICAN, 8, "item40"}, {MEXICAN, 15, "item49"}, {MEXICAN, 9, "item50"},
    {MEXICAN, 10, "item48"}, {MEXICAN, 13, "item101"}, {MEXICAN, 14, "item100"}, {MEXICAN, 5, "item26"},

    {DONUT, 1, "item53", {1, 2, 2}}, {DONUT, 2, "item54", kFromTwo}, {DONUT, 3, "item55"}, {DONUT, 4, "item56"},
    {DONUT, 6, "item58"}, {DONUT, 5, "item57"}, {DONUT, 10, "item60"}, {DONUT, 9, "item59"}, {DONUT, 11, "item63"},
    {DONUT, 12, "item64"}, {DONUT, 7, "item61"}, {DONUT, 8, "item62"},

    {DELI, 1, "973", kFromTwo}, {DELI, 2, "972"}, {DELI, 3, "item66", kFromTwo}, {DELI, 4, "item70"},
    {DELI, 5, "item67"}, {DELI, 6, "969"}, {DELI, 7, "967"}, {DELI, 8, "971"}, {DELI, 9, "974"}, {DELI, 10, "975"},
    {DELI, 11, "965"}, {DELI, 12, "966"}, {DELI, 13, "968"}, {DELI, 14, "970"},

    // Nobody ever orders ginger, so it isn't sold.
    {SUSHI, 1, "627"}, {SUSHI, 2, "item25", {1, 2, 4}, 4}, {SUSHI, 3, "item26"}, {SUSHI, 4, "item32"},
    {SUSHI, 5, "item27"}, {SUSHI, 6, "item28"}, {SUSHI, 7, "item31"}, {SUSHI, 8, "item35"},
    {SUSHI, 10, "item29"}, {SUSHI, 11, "632"}, {SUSHI, 12, "item30"}, {SUSHI, 14, "723"}, {SUSHI, 13, "724"},

    {PIZZA, 1, "929"}, {PIZZA, 3, "item90"}, {PIZZA, 2, "item84"}, {PIZZA, 6, "item80"}, {PIZZA, 7, "931"},
    {PIZZA, 8, "938"}, {PIZZA, 9, "939"}, {PIZZA, 10, "940"}, {PIZZA, 5, "933"}, {PIZZA, 12, "934"}, {PIZZA, 4, "935"},
    {PIZZA, 11, "937"},

    {SEAFOOD, 1, "881"}, {SEAFOOD, 2, "item95"}, {SEAFOOD, 3, "item92"}, {SEAFOOD, 4, "item96"}, {SEAFOOD, 5, "674"},
    {SEAFOOD, 6, "883"}, {SEAFOOD, 7, "item94"}, {SEAFOOD, 8, "item101"}, {SEAFOOD, 9, "item100"},
    {SEAFOOD, 10, "item103"}, {SEAFOOD, 11, "item98"}, {SEAFOOD, 12, "item99"}, {SEAFOOD, 13, "670"},
    {SEAFOOD, 14, "item104"},

    {ICE_CREAM, 1, "item107"}, {ICE_CREAM, 6, "item105"}, {ICE_CREAM, 2, "item111"}, {ICE_CREAM, 5, "item112"},
    {ICE_CREAM, 3, "item116"}, {ICE_CREAM, 4, "item117"}, {ICE_CREAM, 9, "item109"}, {ICE_CREAM, 7, "item108"},
    {ICE_CREAM, 8, "item106"}, {ICE_CREAM, 10, "item113"}, {ICE_CREAM, 11, "item115"}, {ICE_CREAM, 12, "item114"},
    {ICE_CREAM, 13, "item118"}, {ICE_CREAM, 14, "item119"},
};
// clang-format on

std::optional<Row> RowOf(const Ware& ware, int rank) {
    const std::string_view table = RestaurantOf(ware.shop).levels;
    auto row = ConnectDB().Find(fmt::format("SELECT * FROM Upgrade{} WHERE IdProduct = ? AND Rank = ?", table),
                                ware.idProduct, rank);
    if (!row) Log::Error("Upgrade{} has no product {} of rank {}", table, ware.idProduct, rank);
    return row;
}
}  // namespace

std::span<const Ware> WaresOf(const Restaurant& restaurant) {
    return {std::ranges::lower_bound(kWares, restaurant.id, {}, &Ware::shop),
            std::ranges::upper_bound(kWares, restaurant.id, {}, &Ware::shop)};
}

const KitchenItem& Ware::Item() const {
    return *std::ranges::find(KitchenItems(RestaurantOf(shop)), idProduct, &KitchenItem::product);
}

TypeUpgrade Ware::Type() const {
    if (Item().price) return TypeUpgrade::Price;
    if (Item().timeKey.empty()) return TypeUpgrade::Number;
    return places == kOnlyOne ? TypeUpgrade::Time : TypeUpgrade::TimeAndNumber;
}

int Ware::Rank() const { return std::clamp(Item().Level(), LevelAt(1), LevelAt(2) + 1) - LevelAt(1) + 1; }

int Ware::LevelAt(int rank) const { return rank == kBest && bestLevel ? bestLevel : Item().firstLevel + rank - 1; }

std::optional<Offer> Ware::Next() const {
    enum Column { Worth = 2, UnlockLevel = 3, Coins = 5, Gems = 6, Advice = 7 };
    if (IsBest()) return {};
    const auto now = RowOf(*this, Rank());
    const auto then = RowOf(*this, Rank() + 1);
    if (!now || !then) return {};
    return Offer{then->Int(Coins),  then->Int(Gems), then->Int(UnlockLevel),
                 then->Int(Advice), now->Int(Worth), then->Int(Worth)};
}

void Ware::Raise(const Offer& offer) const {
    const KitchenItem& item = Item();
    const int level = LevelAt(Rank() + 1);
    DataSyncUtils::SetInt(item.key, level);
    if (item.level) *item.level = level;
    CountPansAndDishes(RestaurantOf(shop));
    if (item.timeKey.empty()) return;
    DataSyncUtils::SetInt(item.timeKey, offer.dbLevelUp);
    item.SetTime(offer.dbLevelUp);
}

/*
 * Turns kitchen items into wares for sale and reads their next ranks from the game database. Next
 * builds an offer from two rows, IsSold and IsToBeHad judge it by level and purse, and Raise
 * stores the higher rank. RecommendedIn and FirstWish return pointers into the list that WaresOf
 * builds once, so those stay valid while the program runs.
 */
#include "upgrades/Wares.h"

#include <fmt/format.h>

#include <algorithm>
#include <limits>
#include <map>
#include <vector>

#include "core/rules/Openings.h"
#include "core/state/UpgradeLesson.h"
#include "core/storage/GameDatabase.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "ui/localisation/LocalizationText.h"

namespace {
std::optional<Row> RowOf(const Ware& ware, int rank) {
    const std::string_view table = ware.restaurant.levels;
    // A table's name can't be a bound parameter, so it is written into the query; product and rank
    // are bound.
    auto row = ConnectDB().Find(fmt::format("SELECT * FROM Upgrade{} WHERE IdProduct = ? AND Rank = ?", table),
                                ware.item.product, rank);
    if (!row) Log::Error("Upgrade{} has no product {} of rank {}", table, ware.item.product, rank);
    return row;
}
}  // namespace

std::span<const Ware> WaresOf(const Restaurant& restaurant) {
    static const auto all = [] {
        std::map<GameSupport::RESTAURANT_NAME, std::vector<Ware>> shops;
        for (const Restaurant& one : Restaurants)
            for (const KitchenItem& item : KitchenItems(one))
                if (item.isSold) shops[one.id].push_back({one, item});
        return shops;
    }();
    // Throws if the restaurant sells nothing, since such a shop never gets an entry.
    return all.at(restaurant.id);
}

std::string Ware::NameKey() const {
    constexpr const char* kText = "SELECT Text FROM Products WHERE Restaurant = ? AND Id = ?";
    const auto product = ConnectDB().Find(kText, std::string(restaurant.place), item.product);
    return product ? product->Text("Text") : "";
}

TypeUpgrade Ware::Type() const {
    constexpr KitchenItem::ByRank kOnlyOne{1, 1, 1};
    if (item.IsFood()) return TypeUpgrade::Price;
    if (item.timeKey.empty()) return TypeUpgrade::Number;
    // With one place at every rank, only the time can improve.
    return item.places == kOnlyOne ? TypeUpgrade::Time : TypeUpgrade::TimeAndNumber;
}

std::optional<Offer> Ware::Next() const {
    if (IsBest()) return {};
    const auto now = RowOf(*this, Rank());
    // Both rows are needed: the present one gives the value before the upgrade, the next one the
    // price and the value after it.
    const auto then = RowOf(*this, Rank() + 1);
    if (!now || !then) return {};
    return Offer{then->Int("Coins"),  then->Int("Gems"), then->Int("UnlockLevel"),
                 then->Int("Advice"), now->Int("Value"), then->Int("Value")};
}

bool Ware::IsSold(const Offer& next, int levelOpen) const { return next.levelUnlock <= levelOpen; }

bool Ware::IsToBeHad(const Offer& next, int moreCoins) const {
    return next.FromPurse(moreCoins).IsOutright() && IsSold(next);
}

bool Ware::IsPresent() const { return UpgradeLesson::GivesPlate() && &item == &ItemCalled("Disk1"); }

std::string Ware::News(int moreCoins) const {
    const std::string name = LocalizationText::GetText(NameKey());
    const std::optional<Offer> offer = Next();
    if (!offer) return {};
    const Payment payment = offer->FromPurse(moreCoins);
    // A price of 120 with 95 coins from the purse tells of 25 to go.
    return payment.IsOutright() ? LocalizationText::Format("upgrade-news", name)
                                : LocalizationText::Format("upgrade-to-go", name, offer->price - payment.coins);
}

void Ware::Raise(const Offer& offer) const {
    // Going from rank 1 to 2 stores levels.at(1), not the rank itself.
    Preferences::SetInt(item.key, LevelAt(Rank() + 1));
    // Only copies of the progress read this. The kitchens take their seconds from the game database.
    if (!item.timeKey.empty()) Preferences::SetInt(item.timeKey, offer.dbLevelUp);
}

const Ware* RecommendedIn(const Restaurant& restaurant, int levelOpen) {
    const Ware* choice = nullptr;
    int lowest = std::numeric_limits<int>::max();
    for (const Ware& ware : WaresOf(restaurant)) {
        const std::optional<Offer> offer = ware.Next();
        // Numbers below 1 are passed over, and a tie keeps the earlier ware: of 0, 7, 4, 4 the
        // first 4 wins.
        if (!offer || !ware.IsSold(*offer, levelOpen) || offer->indexRecoment < 1 || offer->indexRecoment >= lowest)
            continue;
        choice = &ware;
        lowest = offer->indexRecoment;
    }
    return choice;
}

const Ware* FirstWish() {
    constexpr Opening kShop = Feature::Upgrades;
    // Past the shop's level, or once the player knows the shop, there is no wish.
    if (GameConstan::GetLevelOpen() > kShop.level || GameConstan::Knows(kShop)) return nullptr;
    const std::span<const Ware> wares = WaresOf(Restaurants.front());
    const auto pans = std::ranges::find(wares, &ItemCalled("Pan1"), [](const Ware& ware) { return &ware.item; });
    return pans != wares.end() && pans->Next() ? &*pans : nullptr;
}

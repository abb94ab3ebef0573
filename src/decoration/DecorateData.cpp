/*
 * Keeps the state of the decoration in the preferences and reads its prices from the game
 * database. A look passes through three kinds of keys: SetValues marks it as bought, BeginBuilding
 * stores the date at which its work ends, and FinishBuilding puts it in place and deletes that
 * date. A timer key that is still there after its date therefore means a finished piece that
 * nobody has unwrapped yet. No state is cached here, so each question reads the preferences again.
 */
#include "decoration/DecorateData.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <iterator>

#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"
#include "core/storage/GameDatabase.h"
#include "core/streets/Streets.h"
#include "engine/picture/Pictures.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"

namespace {
// The enum and the database count differently: Flower is third in Decorate_Type but has IdItem 4,
// so its name is the fourth in DecorationSpots.
constexpr int kIdItem[] = {1, 2, 4, 3, 5};  // by Decorate_Type: a spot's number in the database and in DecorationSpots

std::size_t IndexOf(Decorate_Type spot) { return static_cast<std::size_t>(spot); }

DecorateData RowOf(const Restaurant& restaurant) {
    const std::string prefix = DecorationKey(restaurant);
    DecorateData row{.restaurant = &restaurant,
                     .shop = restaurant.shop,
                     .Key_Buy_Decorate = prefix,
                     .Key_Use_Decorate = prefix + "Use",
                     .Key_Level_Decorate = DecorationLevelKey(restaurant),
                     .KEY_TIME_WAIT = BuildingKey(restaurant),
                     .KEY_CLAIM = fmt::format("KEY_CLAIM_{}", restaurant.capitals),
                     .TableData = fmt::format("Decorate{}", restaurant.decoration),
                     .MAX_LEVEL_DECORATE = LooksOf(restaurant)};
    for (std::size_t i = 0; i < row.names.size(); ++i) row.names[i] = DecorationSpots(restaurant)[kIdItem[i] - 1];
    return row;
}

// Works in whole seconds: 0.5 hours end 1800 seconds from now, and 0 hours end now.
DateTime BuiltAfter(float hours) { return WallClock::Now() + std::round(hours * 3600); }
}  // namespace

const DecorateData& DecorateData::Of(const Restaurant& one) {
    // Built on the first call and kept until the program ends, so the references that Of returns
    // stay valid.
    static const auto kAll = [] {
        std::array<DecorateData, Restaurants.size()> all;
        std::ranges::transform(Restaurants, all.begin(), RowOf);
        return all;
    }();
    // Relies on the ids running from 1 without gaps, in the order of Restaurants.
    return kAll[one.id - 1];
}

bool DecorateData::IsBurger() const { return restaurant && restaurant->id == GameSupport::BURGER; }

std::vector<Decorate_Type> DecorateData::Spots() const {
    std::vector<Decorate_Type> spots;
    for (std::size_t i = 0; i < names.size(); ++i)
        if (!names[i].empty()) spots.push_back(static_cast<Decorate_Type>(i));
    return spots;
}

std::string DecorateData::PictureOf(Decorate_Type spot, int look) const {
    const Restaurant& owner = restaurant ? *restaurant : GameSetting.ChosenRestaurant();
    std::string picture = fmt::format("{}/{}{}", owner.place, nameImg[IndexOf(spot)], look);
    // Looks 1 to 3 are taken to have a picture without asking. Look 0 gets one only if the file
    // exists, and in a set without a restaurant only the table is asked about.
    const bool isThere = look > 0 || ((restaurant || spot == Decorate_Type::Table) && Pictures::Has(picture));
    return isThere ? picture : std::string();
}

std::optional<DecorateData::Prices> DecorateData::LoadPrices(Decorate_Type spot) const {
    const int idItem = kIdItem[IndexOf(spot)];
    const auto rows =
        ConnectDB().All(fmt::format("SELECT * FROM {} WHERE IdItem = ? ORDER BY Rank", TableData), idItem);
    Prices prices;
    // With fewer than three rows the whole spot has no prices, so that nobody reads past the end
    // of the rows; ForSale and FollowClock then pass the spot over.
    if (rows.size() < prices.size()) {
        Log::Error("the game database, {}: IdItem {} has {} of its {} rows", TableData, idItem, rows.size(), kLooks);
        return {};
    }
    for (std::size_t i = 0; i < prices.size(); ++i) {
        const float hours = rows[i].Real("Hours");
        // Outside the burger restaurant the hours are cut to whole ones: 2.5 becomes 2, and 0.5
        // becomes 0, which means that the look needs no building.
        prices[i] = {rows[i].Int("Coins"), rows[i].Int("Gems"), rows[i].Int("SkipGems"),
                     IsBurger() ? hours : std::trunc(hours)};
    }
    return prices;
}

bool DecorateData::GetValues(Decorate_Type spot, int look) const {
    return Preferences::GetInt(LookKey(Key_Buy_Decorate, names[IndexOf(spot)], look)) > 0;
}

void DecorateData::SetValues(Decorate_Type spot, int look) const {
    Preferences::SetInt(LookKey(Key_Buy_Decorate, names[IndexOf(spot)], look), 1);
    // The level is counted after the look has been stored, so that it includes the new one.
    Preferences::SetInt(Key_Level_Decorate, GetLevelDecorate());
}

// Takes back a purchase with its timer. The key for the look in use goes too, whichever look it
// named, so the spot falls back to look 0. The level is written again only if other looks are
// left, so a player without any has no level key.
void DecorateData::Forget(Decorate_Type spot, int look) const {
    for (const std::string& key : {LookKey(Key_Buy_Decorate, names[IndexOf(spot)], look), UseKey(spot),
                                   TimerKey(spot, look), Key_Level_Decorate})
        Preferences::DeleteKey(key);
    if (const int left = GetLevelDecorate(); left > 0) Preferences::SetInt(Key_Level_Decorate, left);
}

std::string DecorateData::UseKey(Decorate_Type spot) const {
    return fmt::format("{}{}", Key_Use_Decorate, names[IndexOf(spot)]);
}

int DecorateData::GetImageUse(Decorate_Type spot) const {
    if (names[IndexOf(spot)].empty()) return 0;
    const int look = Preferences::GetInt(UseKey(spot));
    // A stored number outside 1 to 3 counts as look 0, so callers can use the result as an index
    // without a check.
    return look >= 1 && look <= kLooks ? look : 0;
}

void DecorateData::SetImageUse(Decorate_Type spot, int look) const { Preferences::SetInt(UseKey(spot), look); }

std::vector<LookForSale> DecorateData::ForSale() const {
    std::vector<LookForSale> looks;
    for (const Decorate_Type spot : Spots()) {
        // One timer takes all looks of the spot off sale, even when its time is up, until the
        // timer is deleted. Without prices the loop below doesn't run.
        const auto prices = LookWithTimer(spot) == 0 ? LoadPrices(spot) : std::nullopt;
        for (int look = 1; prices && look <= kLooks; ++look)
            if (!GetValues(spot, look)) looks.push_back({spot, look, (*prices)[static_cast<std::size_t>(look) - 1]});
    }
    return looks;
}

std::string DecorateData::TimerKey(Decorate_Type spot, int look) const {
    return LookKey(KEY_TIME_WAIT, names[IndexOf(spot)], look);
}

// With 0 hours the timer is written all the same: it has no seconds left, but its key marks the
// piece as waiting to be unwrapped.
void DecorateData::BeginBuilding(Decorate_Type spot, int look, float hours) const {
    Preferences::SetString(TimerKey(spot, look), BuiltAfter(hours).Text());
}

int DecorateData::LookWithTimer(Decorate_Type spot) const {
    for (int look = 1; look <= kLooks; ++look)
        if (Preferences::HasKey(TimerKey(spot, look))) return look;
    return 0;
}

void DecorateData::FinishBuilding(Decorate_Type spot, int look) const {
    SetImageUse(spot, look);
    // Deleted last: if the program stops before this, the timer is still there and the work can be
    // finished again with the same result.
    Preferences::DeleteKey(TimerKey(spot, look));
}

void DecorateData::FollowClock() {
    for (const Restaurant& restaurant : Restaurants) {
        const DecorateData& its = Of(restaurant);
        for (const Decorate_Type spot : its.Spots()) {
            const int look = its.LookWithTimer(spot);
            const auto prices = look > 0 ? its.LoadPrices(spot) : std::nullopt;
            if (!prices) continue;
            const float hours = (*prices)[static_cast<std::size_t>(look) - 1].TimeWait;
            // No work that has begun can end later than its full time from now. If two hours of
            // work are stored to end at 14:00 and the clock is set back to 9:00, the latest end is
            // 11:00, and the work begins anew with that end.
            if (Deadline::IsTooLate(StoredDate(its.TimerKey(spot, look)), BuiltAfter(hours)))
                its.BeginBuilding(spot, look, hours);
        }
    }
}

bool DecorateData::HasFinishedBuilding() const {
    for (const Decorate_Type spot : Spots())
        for (int look = 1; look <= kLooks; ++look) {
            // The key has to be asked for, since a look without a timer has 0 seconds left and
            // would pass as finished.
            const bool wasBegun = Preferences::HasKey(TimerKey(spot, look));
            if (wasBegun && SupportDecorate::CheckFinishTimeDecorate(*this, spot, look)) return true;
        }
    return false;
}

int SupportDecorate::SecondsLeft(const DecorateData& data, Decorate_Type spot, int look) {
    const DateTime now = WallClock::Now();
    // Without a stored date, now stands in for it, which leaves 0.
    const double left = StoredDate(data.TimerKey(spot, look)).value_or(now) - now;
    // Rounded up, so that 0 appears only when the time is really up: 0.2 seconds still count as 1.
    // A date in the past gives 0, not a negative number.
    return static_cast<int>(std::ceil(std::max(left, 0.0)));
}

std::vector<int> SupportDecorate::LooksForCoinsIn(const Restaurant& restaurant) {
    std::vector<int> prices;
    for (const LookForSale& one : DecorateData::Of(restaurant).ForSale())
        if (one.price.PriceGem == 0) prices.push_back(one.price.PriceCoin);
    return prices;
}

std::vector<int> SupportDecorate::LooksForCoins() {
    std::vector<int> prices;
    for (const Restaurant& restaurant : Restaurants)
        if (Street::IsOpen(restaurant)) std::ranges::copy(LooksForCoinsIn(restaurant), std::back_inserter(prices));
    return prices;
}

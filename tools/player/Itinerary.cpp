#include "Itinerary.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <optional>
#include <tuple>

#include "Diary.h"
#include "Thrift.h"
#include "core/state/GameSetting.h"
#include "core/state/GoalTypes.h"
#include "core/storage/GameDatabase.h"
#include "core/streets/GateSign.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/SupportEndless.h"
#include "store/BoosterPacks.h"

namespace {
constexpr int kLossesBeforeAnother = 3;
constexpr double kLikelyEnough = 0.4;

// The first of the levels with the fewest stars. 0: all levels have as many as are wanted.
int Neediest(const Restaurant& restaurant, int until, int stars) {
    for (int star = 1; star <= stars; ++star)
        for (int level = restaurant.firstLevel; level <= std::min(restaurant.lastLevel, until); ++level)
            if (LevelStars::Of(level) < star) return level;
    return 0;
}

const GoalType* NextGoalOf(int level) {
    const std::string goals =
        fmt::format("SELECT Goal FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", RestaurantOfLevel(level).levels);
    const std::optional<Row> evening = ConnectDB().Find(goals, level, LevelStars::Of(level) + 1);
    return evening ? GoalTypes::Of(evening->Int("Goal")) : nullptr;
}

bool HasGoldenTill() {
    return GameConstan::GetBooster(Booster::DoubleCoins) > 0 ||
           BoosterPack::Price(Booster::DoubleCoins) <= GameConstan::GetGem();
}

// How likely a win is, judged by how this evening and others of its kind went before. A level that was lost three times
// is left for later, and one that was lost six times until there is nothing else.
double Hope(int level, const Diary& diary) {
    const int stars = LevelStars::Of(level) + 1;
    const GoalType* goal = NextGoalOf(level);
    const Experience::Kind kind = goal ? Experience::Of(*goal, HasGoldenTill()) : Experience::Guests;
    const int setbacks = diary.losses[static_cast<std::size_t>(level)] / kLossesBeforeAnother;
    return std::ldexp(diary.experience.Chance(stars, kind), -3 * setbacks);
}

// The level with the star that is won most easily before this gate. Of levels that are easy enough it takes a second
// star before a third, and then one in the latest restaurant.
int EasiestStarBefore(const Restaurant& closed, const Diary& diary) {
    const auto ease = [&diary](int level) {
        return std::tuple(std::min(Hope(level, diary), kLikelyEnough), -LevelStars::Of(level),
                          RestaurantOfLevel(level).id, -level);
    };
    int easiest = 0;
    for (int level = 1; level < closed.firstLevel; ++level)
        if (LevelStars::Of(level) < LevelStars::kMost && (easiest == 0 || ease(level) > ease(easiest))) easiest = level;
    return easiest != 0 ? easiest : closed.firstLevel;
}

// After three losses of a first star the player plays something else, which brings coins for the kitchen.
bool NeedsAChange(int level, const Diary& diary) {
    const int losses = diary.losses[static_cast<std::size_t>(level)];
    return level > Restaurants.front().lastLevel && level == diary.lastPlayed && LevelStars::Of(level) == 0 &&
           losses > 0 && losses % kLossesBeforeAnother == 0;
}
}  // namespace

int NextLevel(int until, int stars, const Diary& diary) {
    for (const int wanted : {1, stars})
        for (const Restaurant& restaurant : Restaurants) {
            const int level = Neediest(restaurant, until, wanted);
            if (level == 0) continue;
            const int passing = PlayersWay::StarInPassing();
            if (wanted == 1 && passing != 0 && Hope(passing, diary) > kLikelyEnough) return passing;
            const bool mayEnter = Street::IsOpen(restaurant) || GateNeed::Stars(restaurant).IsMet();
            return mayEnter && !NeedsAChange(level, diary) ? level : EasiestStarBefore(restaurant, diary);
        }
    return 0;
}

int LevelForFun(int nth) {
    for (int level = GameConstan::GetLevelOpen() - 1; level > 0; --level)
        if (LevelStars::Of(level) < 3 && nth-- == 0) return level;
    return 0;
}

const Restaurant* NightWithinMeans() {
    const bool hasTicket = HasTicketsFor(1);
    const Restaurant* latest = nullptr;
    for (const Restaurant& one : Restaurants) {
        const bool isOpen = SupportEndless::CheckUnlockEndless(one.Endless());
        if (SupportEndless::GetLevelRestaurant(one.Endless()) &&
            (isOpen ? hasTicket : HasGemsToSpare(GameSetting.PriceUnlock)))
            latest = &one;
    }
    return latest;
}

bool CanSpareANight() { return HasTicketsFor(2); }

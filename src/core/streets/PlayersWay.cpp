#include "core/streets/PlayersWay.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>

#include "core/state/GoalTypes.h"
#include "core/storage/GameDatabase.h"
#include "core/streets/GateSign.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"

namespace {
// Everybody can win a third star where the goal is coins, which a booster doubles, and the level isn't a hot one.
std::set<int> EasyThirdStars(const Restaurant& street) {
    std::set<int> levels;
    for (const Row& row :
         ConnectDB().All(fmt::format("SELECT LEVEL, Goal FROM GamePlay{} WHERE Class = 3 AND Hard = 0", street.levels)))
        if (const GoalType* goal = GoalTypes::Of(row.Int("Goal")); goal && goal->target == GameSupport::COIN)
            levels.insert(row.Int("LEVEL"));
    return levels;
}

int FirstFor(int star, const Restaurant& street, int from) {
    const std::vector<int> levels = PlayersWay::LevelsFor(star, street, from);
    return levels.empty() ? 0 : levels.front();
}
int Onward(int level, int star) {
    const Restaurant& here = RestaurantOfLevel(level);
    if (const int next = FirstFor(star, here, level + 1); next > level) return next;
    const int newest = PlayersWay::Newest();
    const bool isNew = LevelStars::Of(newest) == 0;
    if (isNew && here.Has(newest)) return newest;
    for (const int missing : {star, 2, 3})
        if (const int next = FirstFor(missing, here, level + 1)) return next;
    if (isNew) return newest;
    for (const int missing : {2, 3})
        for (std::size_t i = Restaurants.size(); i-- > 0;)
            if (const int next = FirstFor(missing, Restaurants[i], Restaurants[i].firstLevel)) return next;
    return 0;
}

// A gate costs more stars than the new levels before it bring. So the way leads back for another star after every
// second new level, and only kLeftAtGate are still missing at the gate. A player who goes on instead soon lags farther
// behind, and isn't led back any more.
enum class Pace { AsPlanned, OneStarBehind, Another };
Pace PaceToGate() {
    constexpr int kLeftAtGate = 20;
    const PlayersWay::Gate gate = PlayersWay::NextGate();
    if (gate.levels <= 0) return Pace::Another;
    const int starsBehind = gate.stars - gate.levels - (gate.levels + 1) / 2 - kLeftAtGate;
    return starsBehind == 0 ? Pace::AsPlanned : starsBehind == 1 ? Pace::OneStarBehind : Pace::Another;
}
}  // namespace

int PlayersWay::Newest() { return std::min(GameConstan::GetLevelOpen(), GameConstan::GetLevelUnlock()); }

int PlayersWay::Next() {
    const int passing = StarInPassing();
    return passing != 0 ? passing : Onward(GameConstan::GetLevelUnlock(), 2);
}

int PlayersWay::After(int level, int star) {
    return star == 1 || PaceToGate() == Pace::AsPlanned ? Next() : Onward(level, star);
}

// The level must not be hot, and its star must not bring anything to the menu: that waits until all of the street's
// levels are open. Levels where guests are counted come first, as slow players win those, too.
int PlayersWay::StarInPassing() {
    if (PaceToGate() != Pace::OneStarBehind) return 0;
    const int newest = Newest();
    const std::string evenings = fmt::format(
        "SELECT LEVEL, Goal FROM GamePlay{} WHERE Class = 2 AND Hard = 0 AND LEVEL < ? AND LEVEL NOT IN "
        "(SELECT Level FROM SecondRound) ORDER BY LEVEL",
        RestaurantOfLevel(newest).levels);
    int any = 0;
    for (const Row& row : ConnectDB().All(evenings, newest - 1)) {
        const int level = row.Int("LEVEL");
        if (LevelStars::Of(level) != 1) continue;
        const GoalType* goal = GoalTypes::Of(row.Int("Goal"));
        if (goal && goal->target == GameSupport::CUSTOMER) return level;
        if (any == 0) any = level;
    }
    return any;
}

int PlayersWay::NextOrNewest() {
    const int next = Next();
    return next != 0 ? next : Newest();
}

// While a gate can be opened, the player isn't led back for stars, nor at the end of the game while the newest level
// has some left. The first way back is a lesson.
int PlayersWay::Here() {
    const Gate gate = NextGate();
    const bool isNeeded = gate.restaurant ? !gate.MayOpen() : LevelStars::Of(Newest()) == LevelStars::kMost;
    return isNeeded && GameConstan::Knows(Feature::MoreStars) ? NextOrNewest() : Newest();
}

std::vector<int> PlayersWay::LevelsFor(int star, const Restaurant& street, int from) {
    std::vector<int> levels;
    for (int level = street.firstLevel; level <= street.lastLevel; ++level)
        if (LevelStars::Of(level) == star - 1) levels.push_back(level);
    std::rotate(levels.begin(), std::ranges::lower_bound(levels, from), levels.end());
    if (star == LevelStars::kMost && !levels.empty())
        std::stable_partition(levels.begin(), levels.end(),
                              [easy = EasyThirdStars(street)](int level) { return easy.contains(level); });
    return levels;
}

bool PlayersWay::MayOpen(const Restaurant& restaurant) {
    const Gate gate = NextGate();
    return gate.MayOpen() && gate.restaurant == &restaurant;
}

PlayersWay::Gate PlayersWay::NextGate() {
    const auto next = std::ranges::find_if_not(Restaurants, Street::IsOpen);
    if (next == Restaurants.end()) return {};
    return {&*next, GateNeed::Stars(*next).Missing(), GateNeed::Levels(*next).Missing()};
}

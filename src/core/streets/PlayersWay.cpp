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
// The levels in which slow players can win this star, too. For a second star these are the levels without a time limit.
// With a Golden Till, which doubles the coins, they are also those that ask for coins, except the hot ones.
std::set<int> WithinReach(int star, const Restaurant& street, bool hasTill) {
    const std::string evenings = fmt::format("SELECT LEVEL, Goal, Hard FROM GamePlay{} WHERE Class = ?", street.levels);
    std::set<int> levels;
    for (const Row& row : ConnectDB().All(evenings, star)) {
        const GoalType* goal = GoalTypes::Of(row.Int("Goal"));
        if (!goal) continue;
        const bool hasTime = star == 2 && goal->limit == GameSupport::CUSTOMER_LIMIT;
        if (hasTime || (hasTill && goal->target == GameSupport::COIN && row.Int("Hard") == 0))
            levels.insert(row.Int("LEVEL"));
    }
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

// A gate costs more stars than the new levels before it bring. So the player is led back for another star after every
// second new level, and then only kLeftAtGate stars are missing at the gate. Returns how many of these other stars are
// planned to be missing when so many new levels lie ahead.
int MoreStarsAhead(int levels) {
    constexpr int kLeftAtGate = 20;
    return (levels + 1) / 2 + kLeftAtGate;
}

// How well the player keeps to this plan. A player who is one star behind is led back for it. One who goes on instead
// soon falls further behind, and isn't led back any more.
enum class Pace { AsPlanned, OneStarBehind, Another };
Pace PaceToGate() {
    const PlayersWay::Gate gate = PlayersWay::NextGate();
    if (gate.levels <= 0) return Pace::Another;
    const int starsBehind = gate.stars - gate.levels - MoreStarsAhead(gate.levels);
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

// Takes the latest level, as it lies so near to the new one that the player sees both. Levels whose star brings
// something to the menu are left out: they wait until all of the street's levels are open. Levels that take a Golden
// Till come last.
int PlayersWay::StarInPassing() {
    if (PaceToGate() != Pace::OneStarBehind) return 0;
    const int newest = Newest();
    const Restaurant& here = RestaurantOfLevel(newest);
    std::set<int> keptBack;
    for (const Row& row : ConnectDB().All("SELECT Level FROM SecondRound")) keptBack.insert(row.Int("Level"));
    for (const bool hasTill : {false, true}) {
        const std::set<int> levels = WithinReach(2, here, hasTill);
        for (int level = newest - 2; level >= here.firstLevel; --level)
            if (levels.contains(level) && LevelStars::Of(level) == 1 && !keptBack.contains(level)) return level;
    }
    return 0;
}

int PlayersWay::StarsInPassing(const Restaurant& street) {
    if (&street == &Restaurants.back()) return 0;
    const int levels = street.lastLevel - street.firstLevel + 1;
    return std::max(Street::Of(RestaurantOf(street.id + 1)).stars - levels - MoreStarsAhead(0), 0);
}

int PlayersWay::NextOrNewest() {
    const int next = Next();
    return next != 0 ? next : Newest();
}

// The cook stands at the newest level, unless the player needs stars from others: because the next gate costs more, or
// because the game's last level has all of its own. The first time, a lesson leads the player back.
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
    if (star == 1 || levels.empty()) return levels;
    const bool hasTill = star == LevelStars::kMost || GameConstan::GetBooster(Booster::DoubleCoins) > 0;
    const std::set<int> easy = WithinReach(star, street, hasTill);
    std::stable_partition(levels.begin(), levels.end(), [&easy](int level) { return easy.contains(level); });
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

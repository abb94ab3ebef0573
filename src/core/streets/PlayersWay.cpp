#include "core/streets/PlayersWay.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>

#include "core/state/GoalTypes.h"
#include "core/storage/GameDatabase.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"

namespace {
int NewestLevel() { return std::min(GameConstan::GetLevelOpen(), GameConstan::GetLevelUnlock()); }

// Third stars are within everybody's reach where coins count, as these can be doubled, and no rule makes the level hot.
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
}  // namespace

int PlayersWay::Next() { return After(GameConstan::GetLevelUnlock(), 2); }

int PlayersWay::After(int level, int star) {
    if (star == 1) return Next();
    const Restaurant& here = RestaurantOfLevel(level);
    if (const int next = FirstFor(star, here, level + 1); next > level) return next;
    const int newest = NewestLevel();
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

// While a gate can be opened, and at the end of the game, the player isn't led back for stars. The first way back is a
// lesson.
int PlayersWay::Here() {
    const Gate gate = NextGate();
    const bool goesBack = gate.restaurant && !gate.MayOpen() && GameConstan::Knows(Feature::MoreStars);
    return goesBack ? Next() : NewestLevel();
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
    return {&*next, Street::Of(*next).stars - GameConstan::GetStar(), next->firstLevel - GameConstan::GetLevelOpen()};
}

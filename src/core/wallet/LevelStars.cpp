#include "core/wallet/LevelStars.h"

#include <algorithm>
#include <string>

#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"

namespace {
std::string KeyOf(int level) { return "LevelUp" + std::to_string(level); }
}  // namespace

int LevelStars::Of(int level) { return std::clamp(Preferences::GetInt(KeyOf(level)), 0, kMost); }

int LevelStars::Of(const Restaurant& restaurant) {
    int stars = 0;
    for (int level = restaurant.firstLevel; level <= restaurant.lastLevel; ++level) stars += Of(level);
    return stars;
}

bool LevelStars::AreAllWon() {
    int level = Restaurants.back().lastLevel;
    while (level > 0 && Of(level) == kMost) --level;
    return level == 0;
}

bool LevelStars::OnlyFirst(int level) {
    const Restaurant& first = Restaurants.front();
    return level <= first.lastLevel && Of(first.lastLevel) == 0;
}

int LevelStars::NewLevel() {
    const int last = std::min(GameConstan::GetLevelOpen(), GameConstan::GetLevelUnlock());
    return Of(last) == 0 ? last : 0;
}

int LevelStars::NextWithout(int stars, int after) {
    const Restaurant& here = RestaurantOfLevel(after);
    const int levels = here.lastLevel - here.firstLevel + 1;
    for (int way = 1; way <= levels; ++way) {
        const int level = here.firstLevel + (after - here.firstLevel + way) % levels;
        if (Of(level) == stars - 1) return level;
    }
    return 0;
}

int LevelStars::Next() {
    if (const int newLevel = NewLevel()) return newLevel;
    int found = 0;
    for (const int stars : {2, 3}) {
        for (const Restaurant& one : Restaurants)
            if (const int level = NextWithout(stars, one.lastLevel)) found = level;
        if (found) break;
    }
    return found;
}

int LevelStars::NextAfter(int level, int stars) {
    if (const int next = NextWithout(stars, level); next > level) return next;
    if (const int newLevel = NewLevel(); RestaurantOfLevel(level).Has(newLevel)) return newLevel;
    for (const int missing : {stars, 2, 3})
        if (const int next = NextWithout(missing, level)) return next;
    return Next();
}

void LevelStars::Earn(int level, int stars) {
    if (std::min(stars, kMost) <= Of(level)) return;
    Set(level, stars);
    GameConstan::AddStar(1);
}

void LevelStars::Set(int level, int stars) { Preferences::SetInt(KeyOf(level), std::clamp(stars, 0, kMost)); }
void LevelStars::Forget(int level) { Preferences::DeleteKey(KeyOf(level)); }

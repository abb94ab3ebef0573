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

void LevelStars::Earn(int level, int stars) {
    if (std::min(stars, kMost) <= Of(level)) return;
    Set(level, stars);
    GameConstan::AddStar(1);
}

void LevelStars::Set(int level, int stars) { Preferences::SetInt(KeyOf(level), std::clamp(stars, 0, kMost)); }
void LevelStars::Forget(int level) { Preferences::DeleteKey(KeyOf(level)); }

/*
 * Keeps the stars of each level and adds them up by restaurant and for the whole game. Earn is the
 * way for a level just won, as it also opens the next level and pays into the purse; Set and
 * Forget touch only the level's own stars.
 */
#include "core/wallet/LevelStars.h"

#include <algorithm>

#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"

int LevelStars::Of(int level) { return std::clamp<int>(PlayerProgress::starsOfLevel.Of(level), 0, kMost); }

int LevelStars::Of(const Restaurant& restaurant) {
    int all = 0;
    for (int level = restaurant.firstLevel; level <= restaurant.lastLevel; ++level) all += Of(level);
    return all;
}

int LevelStars::All() {
    int all = 0;
    for (const Restaurant& restaurant : Restaurants) all += Of(restaurant);
    return all;
}

bool LevelStars::AreAllWon() { return All() == PlayerProgress::kAllStars; }

bool LevelStars::OnlyFirst(int level) {
    const Restaurant& first = Restaurants.front();
    return level <= first.lastLevel && Of(first.lastLevel) == 0;
}

bool LevelStars::IsBeginner() { return OnlyFirst(GameConstan::GetLevelOpen()); }

void LevelStars::Earn(int level, int number) {
    // Winning level 12 while 12 is the highest open one opens 13; replaying level 5 then changes
    // nothing here. This comes before the return below, so the way opens whether or not the win
    // brings a star.
    if (GameConstan::GetLevelOpen() <= level) GameConstan::SetLevelOpen(level + 1);
    if (std::min(number, kMost) <= Of(level)) return;
    Set(level, number);
    Purse::Change({.stars = 1}, Why::EveningWon);
}

void LevelStars::Set(int level, int number) { PlayerProgress::starsOfLevel.Of(level) = std::clamp(number, 0, kMost); }
void LevelStars::Forget(int level) { PlayerProgress::starsOfLevel.Of(level).Forget(); }

const std::vector<std::string>& LevelStars::Keys() {
    static const std::vector<std::string> keys = PlayerProgress::starsOfLevel.Keys();
    return keys;
}

// Chooses what the next kitchen opens for, and reads what the game database says about it: goal, limits, customers and
// their orders. Belongs to no scene, since a new player cooks before ever seeing the map.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"

struct LevelReader {
    // An evening for one of the level's stars. False: there is no such evening, and the last choice stays.
    static bool LoadInfoGameplay(int idLevels, int idClass);
    static void LoadAnew();                      // the same evening once more
    static void LoadDecorating(int level);       // nobody comes: that level's kitchen is decorated
    static void LoadShop(int level, int stars);  // nobody comes: upgrades are sold for that evening, by day

    // All that the restaurant ever serves. False: the game database lacks it.
    static bool LoadWholeMenu(const Restaurant& restaurant);
    // A night shift, with all of that, also what second stars have yet to bring by day.
    static bool LoadNight(const Restaurant& restaurant);

    // A new player's first evening, with the kitchen that goes with it.
    static void LoadInfoGamePlay1();

    struct Hand;  // writes in GameSetting; only this reader knows it
};

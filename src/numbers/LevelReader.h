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

    // The menu of the restaurant's last level, for its first, second or third star. False: the game database lacks it.
    static bool LoadWholeMenu(const Restaurant& restaurant, int stars);
    // A night shift, with every dish that the player has learnt there.
    static bool LoadNight(const Restaurant& restaurant);

    // A new player's first evening, with the kitchen that goes with it.
    static void LoadInfoGamePlay1();

    struct Hand;  // writes in GameSetting; only this reader knows it
};

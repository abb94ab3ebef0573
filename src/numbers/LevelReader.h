// Chooses what the next kitchen opens for, and reads what the game database says about it: goal, limits, customers and
// their orders. It belongs to no scene, since a new player cooks before ever seeing the map.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"

struct LevelReader {
    // Chooses an evening for one of the level's stars. False: there is no such evening, and the last choice stays.
    static bool LoadInfoGameplay(int idLevels, int idClass);
    static void LoadAnew();                      // begins the same evening once more
    static void LoadDecorating(int level);       // opens that level's kitchen for decorating: no guests come
    static void LoadShop(int level, int stars);  // opens the shop of upgrades for that evening, by day: no guests come

    // Puts everything on the menu that the restaurant ever serves. False: the game database lacks it.
    static bool LoadWholeMenu(const Restaurant& restaurant);
    // Chooses a night shift, with the whole menu, also what second stars have yet to bring by day.
    static bool LoadNight(const Restaurant& restaurant);

    // Chooses a new player's first evening, with the kitchen that goes with it.
    static void LoadInfoGamePlay1();

    struct Hand;  // may write the evening in GameSetting; defined only where this reader needs it
};

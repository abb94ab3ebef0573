// Reads what the game database says about a level, before its kitchen opens: goal, limits, customers and their orders.
// Belongs to no scene, since a new player cooks before ever seeing the map.
#pragma once

#include "core/rules/Restaurants.h"

struct LevelReader {
    // For the star class in GameSetting.Num_Class. False: there is no such level, and its numbers stay as they were.
    static bool LoadInfoGameplay(int idLevels);

    // For the night shift, which has all that the restaurant can serve. False: its last evening is missing.
    static bool LoadWholeMenu(const Restaurant& restaurant);

    // A new player's first evening, with the kitchen that goes with it.
    static void LoadInfoGamePlay1();
};

// Reads what the game database says about a level, before its kitchen opens: goal, limits, customers and their orders.
// Belongs to no scene, since a new player cooks before ever seeing the map.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"

struct LevelReader {
    // What is cooked, upgraded or decorated next. Without a star: for the same one as before.
    static void Choose(int level, int star = GameSetting.Num_Class);

    // For the star class in GameSetting.Num_Class. False: there is no such level, and its numbers stay as they were.
    static bool LoadInfoGameplay(int idLevels);

    // All that the restaurant ever serves. False: its last evening is missing.
    static bool LoadWholeMenu(const Restaurant& restaurant);
    // A night shift, which asks for all of that, also for what second stars have yet to bring by day.
    static bool LoadNight(const Restaurant& restaurant);

    // A new player's first evening, with the kitchen that goes with it.
    static void LoadInfoGamePlay1();
};

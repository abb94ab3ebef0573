// What the shift is told by those above it: kitchens, boosters, decoration, the night shift.
#pragma once

#include "core/rules/Boosters.h"
#include "core/state/LevelRun.h"

struct Tonight {
    static void Earn(int coins);                     // the bar above the kitchen follows
    static void Switch(Booster booster, bool isOn);  // for the whole evening
    static void Pardon();                            // a broken rule is made good

    // Decoration adds so much to the coins of a won level, and so many of a hundred guests leave a gem. This one did.
    static void Decorated(int percentCoin, int percentWisk);
    static void LeaveGem();

    static void TakePace(int patience, float gap);  // from now on, in seconds
    static bool Lose(LevelRun::TypeError why);      // false: it was decided before
};

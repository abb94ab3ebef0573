// What a won level changes: how far the player has come, the purse, the goals of the day, and the statistics. All of it
// reaches the disk together, once.
#pragma once

#include "core/state/MapReturn.h"

struct WonLevel {
    static void Settle();
    static void KeepStar();    // notes the star that was just won, or bought after the evening was lost
    static MapReturn WayOn();  // where the star that was just won or bought leads to

private:
    static int Pay();  // returns how many coins the evening brought
    static void PutIntoJar(int coins);
};

// What is due after an evening, besides its result: a request for a rating, the starter pack, an advertisement.
#pragma once

#include "core/state/Remembered.h"

struct DueAfterEvening {
    bool hasStaterPack = false;   // after a lost level
    bool sawStarterPack = false;  // the player has just seen it, so the map doesn't offer it again
    bool hasRate = false;         // after a won level
};

struct AfterEvening {
    static inline Remembered<DueAfterEvening> due;  // each evening begins with nothing due
    static inline Remembered<int> NumberSBR;        // levels won since the game was started

    // Note what is due: after so many wins a request for a rating; when a level is lost, after so many evenings an
    // advertisement or the starter pack.
    static void showRateCouter(int wins);
    static void showSbrOrAds(int indexGameOver);

    // Show it, if it is due. True: a popup has opened, and leads on.
    static bool showRateStand();
    static bool showStarterPack();
};

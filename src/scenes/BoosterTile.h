// The tile of a booster that is switched on for a whole evening: the same before a level and in its pause.
#pragma once

#include "boosters/PreLevelBoost.h"

template <class Booster>
Booster& BoosterTile(Object& place) {
    auto& booster = place.Add<Booster>();
    Booster::instance = booster;  // a lesson may ask for it before it is shown for the first time
    return booster;
}

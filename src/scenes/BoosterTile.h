// The tiles of the boosters that are switched on for a whole evening: the same before a level and in its pause.
#pragma once

#include <vector>

#include "boosters/PreLevelBoost.h"

// Puts a tile on each Booster0, Booster1, … of the row, in the order in which the player meets the boosters.
std::vector<Ref<PreLevelBoost>> BoosterTiles(Object& row);

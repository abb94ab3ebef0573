// Coins that are given away. They grow with the streets, so that they are worth the same everywhere.
#pragma once

#include "core/rules/ModelReward.h"

struct Presents {
    static int Coins(int inFirstStreet);  // the worth of so many coins of the first street in the player's newest one
    static ModelReward Grown(ModelReward inFirstStreet);  // the same for a whole bundle, of which only the coins grow
};

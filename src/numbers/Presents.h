// Coins that are given away. They grow with the streets, so that they are worth the same everywhere.
#pragma once

#include "core/rules/ModelReward.h"

struct Presents {
    static int Coins(int inFirstStreet);  // what so many coins of the first street are worth in the player's newest one
    static ModelReward Grown(ModelReward inFirstStreet);  // such a bundle; only its coins grow
};

// The row of the night's seven rounds, each with a picture of what it adds to the reward.
#pragma once

#include "engine/stage/Object.h"

struct RoundPrizes {
    static void Show(Object& row);  // shows the rewards that were loaded last
};

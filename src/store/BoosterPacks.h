// Boosters are sold for gems: by threes, and in the middle of an evening also singly.
#pragma once

#include "core/rules/Boosters.h"
#include "core/rules/Reasons.h"

struct BoosterPack {
    static constexpr int kUnits = 3;

    static int Price(Booster booster);  // 0 until the game database is read; lower during the booster's sale
    // Takes the gems, gives the boosters, and notes the sale in the books.
    static bool Sell(Booster booster, int gems, BUY_LOCATION where, int units = kUnits);
};

// What a closed restaurant still asks of the player, as the sign at its gate and the bar below the map say it.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"

struct GateSign {
    const char* board;  // the sign's picture
    const char* icon;   // in the bar
    std::string words;
    bool isMet = false;

    static GateSign Of(const Restaurant& next);
};

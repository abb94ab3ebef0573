// What a closed restaurant still asks of the player, as the sign at its gate, the bar below the map and a win say it.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"

struct GateSign {
    const char* board;  // the sign's picture
    const char* icon;   // in the bar
    std::string words;
    bool isMet = false;

    // So many of the player's stars are still on their way to it.
    static GateSign Of(const Restaurant& next, int onTheWay = 0);
};

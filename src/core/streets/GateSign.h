// What a closed restaurant still asks of the player, as the sign at its gate, the bar below the map and a win say it.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"

struct GateSign {
    const char* board;  // the sign's picture
    const char* icon;   // in the bar
    std::string words;
    bool isMet = false;

    // onTheWay: how many stars were won just now, and are still flying to the sign.
    static GateSign Of(const Restaurant& next, int onTheWay = 0);
};

// What a closed restaurant asks of the player, and what the player has of it. All that shows it asks here: the sign at
// its gate, the panel of restaurants, its popup, the bar below the map and a win.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"

struct GateNeed {
    int have;
    int price;

    static GateNeed Stars(const Restaurant& next);
    static GateNeed Levels(const Restaurant& next);  // all levels before the restaurant are to be won

    bool IsMet() const { return have >= price; }
    int Missing() const { return price - have; }
    std::string Words() const;
};

struct GateSign {
    const char* board;  // the sign's picture
    const char* icon;   // in the bar
    std::string words;
    bool isMet = false;

    // The sign before that restaurant. onTheWay: how many stars were won just now, and are still flying to the sign.
    static GateSign Of(const Restaurant& next, int onTheWay = 0);
};

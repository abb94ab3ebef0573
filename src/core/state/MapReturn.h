// What kitchens, shops and popups leave for the map: where the player wants to go on.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/state/Pen.h"
#include "engine/stage/Announcement.h"

struct MapReturn {
    static inline int levelScroll = 0;      // the map opens at this level; 0: wherever the player is
    static inline bool fromUgrade = false;  // the level screen of levelScroll opens by itself

    static void ToScreenOf(int level) {
        levelScroll = level;
        fromUgrade = true;
        Pen<RunningGame>.idRestaurant = RestaurantOfLevel(level).id;
    }

    // What came up by itself on arrival tells which it is when it closes. What the player has opened says nothing.
    static inline Announcement<> arrivalGoesOn;  // the next thing that is due may come up
    static inline Announcement<> arrivalIsOver;  // nothing else comes up in this visit

    static inline Announcement<int> levelIsWanted;  // leads to that level as if its button were tapped
};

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

    static inline Announcement<int> levelIsWanted;  // leads to that level as if its button were tapped
};

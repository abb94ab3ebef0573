// What kitchens, shops and popups leave for the map: where the player wants to go on.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Announcement.h"

struct MapReturn {
    static inline int levelScroll = 0;      // the map opens at this level; 0: wherever the player is
    static inline bool fromUgrade = false;  // … and its level screen opens by itself

    static void ToScreenOf(int level) {
        levelScroll = level;
        fromUgrade = true;
        GameSetting.idRestaurant = RestaurantOfLevel(level).id;
    }

    // For popups that lie on the map and have closed.
    static inline Announcement<> arrivalGoesOn;     // the next thing that is due comes up
    static inline Announcement<> wayOn;             // nothing more is: the next gate, or the level the player came for
    static inline Announcement<int> levelIsWanted;  // as if its button were tapped
};

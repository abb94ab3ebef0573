// Announcements between the map, its parts and its lessons.
#pragma once

#include "engine/stage/Announcement.h"

struct MapNews {
    static inline Announcement<> streetIsShown;  // a street is there with its levels, and scrolled to its place
    static inline Announcement<> levelScreenOpens;
    static inline Announcement<bool> restaurantOpens;  // true when that begins, false when the player has seen it
};

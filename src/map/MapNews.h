// Announcements between the map, its parts and its lessons.
#pragma once

#include "core/state/LessonFlag.h"
#include "engine/stage/Announcement.h"

struct MapNews {
    static inline LessonFlag isTutorialMap;  // a lesson is up: the map opens and closes nothing by itself

    static inline Announcement<> streetIsShown;  // a street is there with its levels, and scrolled to its place
    static inline Announcement<> levelScreenOpens;
    static inline Announcement<bool> restaurantOpens;  // true when that begins, false when the player has seen it
};

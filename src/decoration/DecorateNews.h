// What happens while a restaurant is decorated, for its display and its lesson; and what others have to know of that
// lesson.
#pragma once

#include "core/state/LessonFlag.h"
#include "engine/stage/Announcement.h"

struct DecorateNews {
    static inline LessonFlag isTutorial;  // during the lesson everything is free, and the player can't leave

    static inline Announcement<> spotTapped;  // a spot was tapped: its popup is open, if it has prices
    static inline Announcement<bool> bought;  // a look was bought. True: gems made up for missing coins
    static inline Announcement<> skipped;     // the building work was finished for gems
    static inline Announcement<> built;       // the building work's time is up
    static inline Announcement<> unveiled;
};

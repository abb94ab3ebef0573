// After a lost level the player wants to try again: its screen is there at once, and whatever else is due on the map
// waits for another visit.
#pragma once

struct AnotherTry {
    static inline bool isWanted = false;
};

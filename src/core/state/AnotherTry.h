// After a lost level the player wants to try again: its screen is there at once, and all else that is due on the map
// waits for another visit.
#pragma once

struct AnotherTry {
    static inline bool isWanted = false;
};

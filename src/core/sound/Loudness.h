// How loud the player wants it.
#pragma once

struct Loudness {
    static inline float volumSound = 0;  // of effects, 0 to 1; silent until the sound manager has started
    static inline float volumMusic = 0;  // of music on screens that play their own
};

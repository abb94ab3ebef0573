// The copy of the player's progress that a device's maker may keep for its customers.
#pragma once

struct DataCloudController {
    static inline int isDataOnCloud = 0;    // 1: there is one; -1: not known yet
    static inline int completedLevels = 0;  // in that copy
};

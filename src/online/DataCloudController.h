// The copy of the player's progress that a device's maker may keep for its customers.
#pragma once

#include <optional>

#include "online/PlayerGameData.h"

struct DataCloudController {
    static inline int isDataOnCloud = 0;  // 1: there is a copy; -1: not known yet
    static inline std::optional<PlayerGameData> cloud_playerGameData;
};

// Tells the daily goals and the achievements how a level ended.
#pragma once

#include "core/storage/Stored.h"

struct LevelResult {
    // A level was lost today, since the day's wins were paid last.
    static inline Stored<bool> hasLost{"DEDICATION_ACHIEVEMENT", PreferenceKey::Travels};
    static inline Stored<bool> hasEverLost{"GO_STREAKING_ACHIEVEMENT", PreferenceKey::Travels};  // only for the account

    static void Won();
    static void Lost();
};

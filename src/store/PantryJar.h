// The coin jar: every win adds its coins. It can be bought until Sunday night, and then begins anew.
#pragma once

#include <string>

#include "core/storage/Stored.h"

struct PantryJar {
    static bool pantryPackAvailable();
    static std::string textCount();  // the time until the jar is emptied: "3 days", "23:05:09"

    // The jar was bought, or a week ended, at least once.
    static inline Stored<bool> wasEmptied{"first_time_unlock_pantry", PreferenceKey::Travels};

    static bool IsOpen();  // the player has come far enough, and this build has a store for money
    static void OnCheckTimePassed();
    static void OnResetPantryPack();
};

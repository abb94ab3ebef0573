// For testers: nothing is left of the player, neither here nor at the maker of the device. No screen offers it.
#pragma once

#include "engine/store/Preferences.h"
#include "online/GPGS_CloudSave.h"

struct ResetGame {
    static void ReSetgame() {
        Preferences::DeleteAll();
        if (GPGS_CloudSave::service) GPGS_CloudSave::service->Write("PlayerGameData", "");
    }
};

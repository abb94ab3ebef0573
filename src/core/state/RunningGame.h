// Where the player is, and what is special about this device.
#pragma once

#include "core/rules/Restaurants.h"

struct RunningGame {
    int idRestaurant = GameSupport::BURGER;  // shown on the map

    int NumberSBR = 0;  // levels won since the game was started
};

// The same for whoever plays.
struct ThisDevice {
    bool isBoostHeart = false;             // the number of hearts depends on what was bought
    bool isCompleteDownloadPlist = false;  // the settings list was copied since the game was started
    bool isTester = false;                 // a device of ours: it logs more, and its map has test switches
    bool _isTestMode = false;              // short waits, for testers
    bool isWhatNewShow = false;            // the map tells of a newer version
    bool unlock_aLl_level = false;
    bool deleteTutorialMap = false;
};

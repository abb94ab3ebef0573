// Where the player is, and what is special about this device.
#pragma once

#include "core/rules/Restaurants.h"

struct RunningGame {
    using Writer = RunningGame;

    int idRestaurant = GameSupport::BURGER;  // the restaurant that the map shows

    static void LookAt(const Restaurant& street);
};

// What belongs to the device stays when another player begins.
struct ThisDevice {
    using Writer = struct Testers;

    bool isTester = false;     // a device of ours: it logs more, and its map has test switches
    bool _isTestMode = false;  // short waits, for testers

    // The switches on the testers' panel.
    bool unlock_aLl_level = false;   // every level may be played
    bool deleteTutorialMap = false;  // nothing comes up on the map by itself
};

// Where the player is, and what is special about this device.
#pragma once

#include "core/rules/Restaurants.h"

struct RunningGame {
    int idRestaurant = GameSupport::BURGER;  // shown on the map
    bool isDecorate = false;                 // the kitchen was opened to be decorated: no customers come
    bool isEndlessLv = false;                // the level goes on until something goes wrong

    bool DailyUpgrade = false;  // everything is upgraded: the daily goals ask for no more of it
    int NumberSBR = 0;          // levels won since the game was started

    bool isBoostHeart = false;             // the number of hearts depends on what was bought
    bool isCompleteDownloadPlist = false;  // the settings list was copied since the game was started
    bool isTester = false;                 // a device of ours: it logs more, and its map has test switches
    bool unlock_aLl_level = false;
    bool deleteTutorialMap = false;
};

// The game's main menu: turns the texts of the settings list into numbers that the running game counts by.
#pragma once

#include <string_view>

struct MenuController {
    // After so many ended levels …
    static inline int RateCounter1 = 7;   // the player is first asked for a rating, and again after as many
    static inline int RateCounter2 = 12;  // from then on
    static inline int AdsCounter = 5;     // there is an advertisement
    static inline int SPCounter = 4;      // the starter pack is offered

    static void pasreData();
    static void CheckLevelUpgradeAll();  // whether the daily goals may still ask for an upgrade

    // Part by part, as numbers; a version with more parts is the newer one. What is no version is never newer.
    static bool compareString(std::string_view oldVersion, std::string_view newVersion);
};

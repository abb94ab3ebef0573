// The game's main menu: turns the texts of the settings list into numbers that the running game counts by.
#pragma once

#include <string_view>

struct MenuController {
    // What comes up every so many evenings.
    static inline int RateCounter1 = 7;   // wins before the first request for a rating, and before the second
    static inline int RateCounter2 = 12;  // wins before each later request for a rating
    static inline int AdsCounter = 5;     // evenings before each advertisement
    static inline int SPCounter = 4;      // evenings before each offer of the starter pack

    static void pasreData();
    static bool CheckLevelUpgradeAll();  // every shop has sold all it has; the last restaurant isn't asked

    // Part by part, as numbers; a version with more parts is the newer one. What is no version is never newer.
    static bool compareString(std::string_view oldVersion, std::string_view newVersion);
};

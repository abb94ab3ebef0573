// Numbers of the settings list, which come as texts.
#pragma once

#include <string_view>

struct MenuController {
    // What comes up every so many evenings.
    static int RateCounter1();  // wins before the first request for a rating, and before the second
    static int RateCounter2();  // wins before each later request for a rating
    static int AdsCounter();    // evenings before a lost one, too, brings an advertisement: a won one always may
    static int SPCounter();     // evenings before each offer of the starter pack

    static bool CheckLevelUpgradeAll();  // every shop has sold all it has; the last restaurant isn't asked

    // Part by part, as numbers; a version with more parts is the newer one. What is no version is never newer.
    static bool compareString(std::string_view oldVersion, std::string_view newVersion);
};

// Numbers of the settings list, which come as texts.
#pragma once

#include <string_view>

struct MenuController {
    // After how many evenings something comes up.
    static int RateCounter1();  // wins before the first request for a rating, and before the second
    static int RateCounter2();  // wins before each later request for a rating
    static int AdsCounter();    // evenings before each advertisement after a lost one
    static int SPCounter();     // evenings before each offer of the starter pack

    // All shops but the last have sold everything. The player has bought enough then: no daily goal asks for more
    // upgrades, though the last shop may still have some.
    static bool CheckLevelUpgradeAll();

    // Whether a version is newer. Versions are compared part by part, as numbers; one with more parts is the newer one.
    // A text that is no version is never newer.
    static bool compareString(std::string_view oldVersion, std::string_view newVersion);
};

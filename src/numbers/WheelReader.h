// What the spin wheel holds, and what another spin costs.
#pragma once

#include <string_view>

struct WheelReader {
    static int OnGetPriceSpin(int spinTime);             // gems for the first, second, … bought spin
    static std::string_view onGetColumn(int timesSpin);  // the item whose row holds that price

    // How much there is of "Coins", "Gems", "Teflon", …, and how often the wheel stops there. 0: the database has no
    // such row.
    static int OnGetRewardItem(std::string_view itemType);
    static int OnGetProbability(std::string_view itemType);
};

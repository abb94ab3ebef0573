// What the spin wheel holds, and what another spin costs.
#pragma once

#include <string_view>

struct WheelReader {
    static int OnGetPriceSpin(int spinTime);  // gems for the first, second, … bought spin

    // How much of the prize there is: of "Coins", "Gems", "Teflon", … From then on the wheel also knows how often it
    // stops there.
    static int OnGetRewardItem(std::string_view itemType);
};

// What the spin wheel holds, and what another spin costs.
#pragma once

#include <array>
#include <string_view>

struct WheelReader {
    enum prizes { kCoins, kGems, kTryAgain, kTeflon, kEco, kInstant, kHeart, kFreeSpin };

    static inline std::array<int, 8> percent{};  // how often the wheel stops at each prize; read from the game database

    static int OnGetPriceSpin(int spinTime);             // gems for the first, second, … bought spin
    static std::string_view onGetColumn(int timesSpin);  // the item whose row holds that price

    // Single cells of an item's row; 0: there is none.
    static int OnGetProbability(std::string_view itemType);

    // How much of the prize there is: of "Coins", "Gems", "Teflon", … From then on the wheel also knows how often it
    // stops there.
    static int OnGetRewardItem(std::string_view itemType);
};

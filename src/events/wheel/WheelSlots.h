// The wheel's eight prizes: where each lies, and what it pays. One that was spun is promised until it is paid, so it
// survives the end of the game.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "core/rules/ModelReward.h"

struct WheelSlot {
    std::string_view name;  // in the drawing
    int angle;              // counter-clockwise from the pointer, while the wheel rests
    std::string_view row;   // of the game database: its amount and its weight
    Good good;

    int Amount() const;
    std::string HowMuch() const;  // "x3", or "300" coins
    void Promise() const;

    static const WheelSlot* At(float degrees);  // after so many degrees clockwise; none: between the first and the last
    static const WheelSlot* PayPromised();      // null: no prize was owed
};

// Some rows of the game database are still named after an older prize.
inline constexpr std::array<WheelSlot, 8> kWheelSlots{{
    {"coin1", 280, "Coins", &ModelReward::tickets},
    {"gems", 40, "Gems", &ModelReward::whisk},
    {"coin2", 80, "TryAgain", &ModelReward::coin},
    {"teflon", 160, "Teflon", Booster::NoBurning},
    {"organic", 320, "EcoBooster", Booster::DoubleCoins},
    {"instant", 200, "InstantCook", Booster::FastCooking},
    {"jackpot", 240, "Heart", &ModelReward::tickets},
    {"spin", 120, "Get1Gem", &ModelReward::whisk},
}};

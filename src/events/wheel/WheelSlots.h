// The wheel's eight prizes: where each lies, and what it pays. A prize that was drawn is stored until it is paid, so it
// isn't lost if the game is closed.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "core/rules/ModelReward.h"

struct WheelSlot {
    std::string_view name;  // the slot's name in the drawing
    int angle;              // degrees counter-clockwise from the pointer, while the wheel rests
    std::string_view row;   // the row of the game database with the prize's amount and weight
    Good good;

    int Amount() const;
    std::string HowMuch() const;  // "x3", or "300" coins
    void Promise() const;

    static const WheelSlot* At(float degrees);  // after so many degrees clockwise; null: between two slots
    static const WheelSlot* PayPromised();      // null: no prize was waiting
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

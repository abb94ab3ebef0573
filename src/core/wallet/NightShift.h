// What a restaurant's night shift is like, as the game database describes it.
#pragma once

#include <array>

#include "core/rules/ModelReward.h"

struct NightShift {
    static constexpr int kLastStage = 7;  // the last stage has no goal, and goes on for ever
    using List = std::array<int, kLastStage>;

    int indexRestaurant = 0;  // from 0

    // A number for each stage. Times are in seconds.
    List List_Time_Init_Cus{}, List_Time_Cus{}, List_Goal_Endless{}, List_Time_Burn{};
    List List_Coin_Init_Vip{};  // coins from one star guest to the next; a stage's entry counts in the stage after it
    // What is paid for reaching stage 1, 2, …
    std::array<ModelReward, kLastStage> List_Reward;
    List List_Reward_Percent_Coin{};
};

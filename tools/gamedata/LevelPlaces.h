// Where the numbers of a level stand in GamePlay….
#pragma once

#include "Kitchen.h"
#include "Sheet.h"

// clang-format off
enum LevelPlace {
    kLevel, kClass, kGoal, kHard, kSeconds, kCustomers, kTarget, kShortestGap, kLongestGap, kPatience, kOrderKinds,
    kFoodID1, kFoodID2, kFoodID3, kPatienceBar, kEarns
};
// clang-format on

inline MenuNumbers NumbersOf(const Sheet::Row& level) { return {level[kFoodID1], level[kFoodID2], level[kFoodID3]}; }

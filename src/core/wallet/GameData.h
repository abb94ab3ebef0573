// A few counters that many screens share, and what a bundle of presents adds to each stock.
#pragma once

#include <string>
#include <string_view>

#include "core/rules/ModelReward.h"

struct GameData {
    static std::string language();  // "EN"

    static int countTotalWinLevel();  // since the daily happiness tasks began anew
    static void countTotalWinLevel(int value);
    static int totalCoinPantry();  // coins in the pantry jar
    static void totalCoinPantry(int value);
    static int totalDaysCompleteDailyGoal();  // days with all daily goals reached
    static void totalDaysCompleteDailyGoal(int value);

    // Purse::Give calls it, and keeps the books. With refresh the map's top bar shows the new sums at once.
    static void OnRewardByModelReward(const ModelReward& modelReward, bool refresh);

    // Doubles are stored as text, which loses nothing of them.
    static void SetDouble(std::string_view key, double value);
    static std::string DoubleToString(double target);
};

// A few counters that many screens share, and what a bundle of presents adds to each stock.
#pragma once

#include "core/rules/ModelReward.h"
#include "core/storage/Stored.h"

struct GameData {
    // Levels won since the daily happiness tasks began anew.
    static inline Stored<int> countTotalWinLevel{"total_win_level_happiness", PreferenceKey::Travels};

    // Coins in the pantry jar.
    static inline Stored<int> totalCoinPantry{"TOTAL_COIN_PANTRY", PreferenceKey::Travels};

    // Days with all daily goals reached.
    static inline Stored<int> totalDaysCompleteDailyGoal{"TOTAL_DAYS_COMPLETE_DAILY_GOAL", PreferenceKey::Travels};

private:
    friend struct Purse;  // which keeps the books
    static void OnRewardByModelReward(const ModelReward& modelReward, bool refresh);
};

// A few counters that many screens share.
#pragma once

#include "core/storage/Stored.h"

struct GameData {
    // Levels won since the daily happiness tasks began anew. Only copies of the progress read this.
    static inline Stored<int> countTotalWinLevel{"total_win_level_happiness", PreferenceKey::Travels};

    // Coins in the pantry jar.
    static inline Stored<int> totalCoinPantry{"TOTAL_COIN_PANTRY", PreferenceKey::Travels};

    // Days with all daily goals reached.
    static inline Stored<int> totalDaysCompleteDailyGoal{"TOTAL_DAYS_COMPLETE_DAILY_GOAL", PreferenceKey::Travels};
};

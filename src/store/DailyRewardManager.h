// Whether the store has its daily gift ready, or a new sale; and what the gift is.
#pragma once

#include "core/rules/ModelReward.h"

struct DailyRewardManager {
    static constexpr int kWins = 2;  // on one day, since the gift became due

    // Seconds until each is due.
    static double deltaTimeDailyReward();
    static double deltaTimeRotationalSale();

    static bool HasDailyReward();
    static bool HasRotationalSale();
    static void LookAtTheDay();  // a new one begins with no wins
    static void CountWin();
    static bool CanDailyRewardAndRotationalSales() { return HasDailyReward() || HasRotationalSale(); }

    // For a roll of 0 to 99; coins in place of a booster that the player hasn't met.
    static ModelReward GiftFor(int roll);
};

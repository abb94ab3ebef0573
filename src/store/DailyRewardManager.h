// The store's daily gift and its sales: whether a new one is ready, and what it is.
#pragma once

#include <optional>

#include "core/rules/ModelReward.h"

struct DailyRewardManager {
    static constexpr int kWins = 2;  // wins on one day, after the gift became due, that it takes to get it

    // Seconds until the next gift and the next sale are due.
    static double deltaTimeDailyReward();
    static double deltaTimeRotationalSale();

    static bool HasDailyReward();

    // A sale of one booster runs until the next one is due.
    static bool HasRotationalSale();
    static void BeginSale();
    static std::optional<Booster> OnSale();

    static void BeginDayIfNew();  // a new day begins with no wins
    static void CountWin();
    static bool CanDailyRewardAndRotationalSales() { return HasDailyReward() || HasRotationalSale(); }

    // The gift for a roll of 0 to 99. Coins stand in for a booster that the player hasn't met.
    static ModelReward GiftFor(int roll);
};

// What has happened in the running level.
#pragma once

#include "core/rules/Boosters.h"

struct LevelRun {
    enum TypeError { NoTrash, NoBurn, NoCusLeave, NoEnoughGoal };  // why a level was lost

    TypeError typeError = NoEnoughGoal;  // stays so as long as no rule was broken

    int Current_Coins = 0;
    int Current_Cus = 0;  // customers who got all they wanted

    int numCombo = 0;  // coins from combos; numTip: from tips
    int numTip = 0;
    static constexpr int kThanks = 10;  // coins for each served customer, where customers are the goal

    // What the restaurant's decoration adds.
    int PercentTotalCoin = 0;  // percent more coins for a won level
    int PercentTotalWisk = 0;  // how many of a hundred served customers leave a gem too
    int WiskEarnDecorate = 0;  // gems that customers have left for the decoration's sake

    bool isBuyNM = false;       // a broken rule was already made good
    bool costHeart = false;     // the level was lost, and took a heart
    PerBooster<bool> useBoost;  // boosters for the whole evening that are still to be paid

    // A new evening: everything starts from nothing, but for the boosters chosen on the way in.
    void BeginLevel() { *this = {.useBoost = useBoost}; }
};

// What has happened in the running level.
#pragma once

#include "core/rules/Boosters.h"

struct LevelRun {
    enum TypeError { NoTrash, NoBurn, NoCusLeave, NoEnoughGoal };  // why a level was lost

    TypeError typeError = NoEnoughGoal;  // as long as nothing else has happened

    int Current_Coins = 0;
    int Current_Cus = 0;  // customers who got all they wanted

    int numCombo = 0;  // coins for combos, and tips
    int numTip = 0;
    static constexpr int kThanks = 10;  // coins from each of those customers, where they are the goal

    // What the restaurant's decoration adds.
    int PercentTotalCoin = 0;  // to the coins of a won level
    int PercentTotalWisk = 0;  // how often a served customer leaves a gem too
    int WiskEarnDecorate = 0;  // gems left so

    bool isBuyNM = false;       // a broken rule was already made good
    bool costHeart = false;     // it was lost, and took one
    PerBooster<bool> useBoost;  // at work for the whole evening, and still to be paid

    // A new evening: everything starts from nothing, but for the boosters chosen on the way in.
    void BeginLevel() { *this = {.useBoost = useBoost}; }
};

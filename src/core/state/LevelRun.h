// An evening since its kitchen opened. Each begins with a fresh one, so nothing is left of the last; until then the map
// reads how that one went.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"

struct LevelRun {
    enum State : unsigned char {
        Playing,
        Offered,  // something was missed: the player is asked whether to go on
        Won,
        Lost,
    };
    enum TypeError { NoTrash, NoBurn, NoCusLeave, NoEnoughGoal };  // why a level was lost

    State state = Playing;               // LevelState asks and changes it
    TypeError typeError = NoEnoughGoal;  // stays so as long as no rule was broken
    int planned = 1;                     // guests or seconds that it has without help

    int Current_Coins = 0;
    int Current_Cus = 0;   // customers who got all they wanted
    int num_customer = 0;  // customers who have left the counter, served or not

    int coutCombo = 0;        // dishes served in quick succession
    float coutTimeCombo = 0;  // seconds since the last of them

    int numCombo = 0;  // coins from combos; numTip: from tips
    int numTip = 0;
    static constexpr int kThanks = 10;  // coins for each served customer, where customers are the goal

    // What the restaurant's decoration adds.
    int PercentTotalCoin = 0;  // percent more coins for a won level
    int PercentTotalWisk = 0;  // how many of a hundred served customers leave a gem too
    int WiskEarnDecorate = 0;  // gems that customers have left for the decoration's sake

    PerBooster<bool> atWork;          // boosters that work for the rest of the evening
    std::optional<float> burnsAfter;  // by night, seconds that something done may stay on the fire

    bool isBuyNM = false;    // a broken rule was already made good
    bool costHeart = false;  // the level was lost, and took a heart
};

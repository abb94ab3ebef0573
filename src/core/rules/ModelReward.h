// A bundle of presents: what a goal, a wheel, a mail or a purchase gives the player.
#pragma once

struct ModelReward {
    int coin = 0;
    int whisk = 0;  // gems
    int boostIce = 0;
    int boostCake = 0;
    int boostServe = 0;
    int boostPan = 0;
    int boostX2 = 0;
    int boostTime = 0;
    int infiniteHeart = 0;  // seconds
    int tickets = 0;

    // Only shown.
    int stars = 0;
    int level = 0;
    int tie = 0;

    // Where one of the kinds is drawn: it is taken if a roll of 0 to 99 is no higher than this.
    int coinPercent = 0;
    int whiskPercent = 0;
    int boostIcePercent = 0;
    int boostCakePercent = 0;
    int boostServePercent = 0;
    int boostPanPercent = 0;
    int boostX2Percent = 0;
    int boostTimePercent = 0;
};

// What things cost and what they bring. The real numbers stand in assets/gamedata/economy.txt, which
// numbers/EconomyReader.cpp reads; those here only stand in for one that a game database lacks.
#pragma once

#include <array>

#include "core/rules/ModelReward.h"

// Gems for the first, second, … purchase in one level. After the last step the price stays.
struct PriceLadder {
    std::array<int, 5> prices = {20, 50, 90, 140, 200};

    constexpr int Of(int purchase) const { return prices[purchase >= 1 && purchase <= 4 ? purchase - 1 : 4]; }
};

struct Economy {
    using Writer = struct EconomyReader;

    PriceLadder priceBuyNMC;  // more customers, or more time
    PriceLadder priceBuyNSC;  // a broken rule made good
    int gemSkipGame = 5;      // gems for leaving a lost level behind
    int exchangeRate = 25;    // coins for a gem

    // The gems that boosters cost, singly and by threes.
    PerBooster<int> PriceBoost;
    PerBooster<int> PriceBoostX3;
    int percentSaleBoost = 10;
    int timeStopBoost = 10;  // seconds

    float timeCoutHeart = 1800;  // seconds until a heart is back
    int priceHeart = 50;         // gems for one heart; priceAllHearts: for all that are missing
    int priceAllHearts = 5;

    int PriceUnlock = 149;  // gems for a restaurant's night shift; below 1 it costs coins
    int PriceCoinUnlock = 499;
    int priceBuyX1 = 199;  // gems for one ticket; priceBuyX3: for three
    int priceBuyX3 = 549;

    float TimeBurnItemBurger = 20;  // seconds that cooked meat may stay on the fire; TimeBurnItem: anything else
    float TimeBurnItem = 15;

    float timeCoutCombo = 0;  // seconds in which the next dish of a combo must follow
    int rewardCombo3 = 0;     // coins for a combo of three dishes
    int rewardCombo4 = 0;
    int rewardCombo5 = 0;

    // Videos for a free gem.
    int NumberWatchAds = 3;       // free videos a day
    float timeDelayWatchAds = 3;  // tenths of a minute between two free videos, for testers

    bool isShowSubcription = false;
    int TurnOnSnow = 0;  // 1: it snows on the map

    std::array<int, 9> rewardLuckyBox{};
    std::array<int, 9> percentRewardLuckyBox{};  // how often each of the lucky box's rewards is drawn

    // What the store's bundles hold, and what its members get each day.
    std::array<ModelReward, 4> rewardIAPBundles = {{
        {.whisk = 250, .boosters = {{Booster::NoBurning, 1}, {Booster::Lollipop, 1}}},
        {.whisk = 500, .boosters = {{Booster::NoBurning, 2}, {Booster::HappyHour, 2}, {Booster::Groceries, 2}}},
        {.whisk = 2750, .boosters = PerBooster<int>::AllWith(7)},
        {.whisk = 10000, .boosters = PerBooster<int>::AllWith(24)},
    }};
    std::array<ModelReward, 3> rewardIAPVip = {{
        {.whisk = 30, .tickets = 1},
        {.whisk = 300, .tickets = 1},
        {.whisk = 300, .tickets = 1},
    }};
    ModelReward rewardIAPNormal = {.whisk = 2000, .tickets = 15};

    // What the store's packs hold, and what they cost in the currency of the catalogue.
    int iapGem1 = 30, iapGem2 = 180, iapGem3 = 400;
    int iapGemPackGem1 = 1050, iapGemPackGem2 = 2200, iapGemPackGem3 = 4500;
    ModelReward rewardBuyStarterPack = {.coin = 10000, .whisk = 25};
    int totalCoinPantryLevel2 = 10000;
    float moneyPack1 = 0, moneyPack2 = 0, moneyPack3 = 0, moneyPack4 = 0, moneyPack5 = 0, moneyPack6 = 0;
    float moneyPantry = 0, moneyStarterPack = 0, moneyStarterPackSale = 0;

    DrawnReward reward7DaysDailyGoal;
    DrawnReward rewardHardTypeDailyGoal;
    ModelReward reward6LevelsQuestWeekend;
    ModelReward reward12LevelsQuestWeekend;
    DrawnReward rewardDailyRewardIAP;
    ModelReward rewardRestaurantsMoved = {.coin = 5000, .whisk = 200};
};

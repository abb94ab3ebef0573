// What things cost and what they bring. The game database has the last word; without it these values hold.
#pragma once

#include <array>

// Gems for the first, second, … purchase in one level. After the last step the price stays.
struct PriceLadder {
    std::array<int, 5> prices = {20, 50, 90, 140, 200};

    constexpr int Of(int purchase) const { return prices[purchase >= 1 && purchase <= 4 ? purchase - 1 : 4]; }
};

// What a product of the store holds.
struct StoreReward {
    int gems = 0;
    int doubleCoin = 0;
    int noBurn = 0;
    int fastCook = 0;
    int lollipop = 0;
    int timeStop = 0;
    int serveFast = 0;
    int tickets = 0;
};

struct Economy {
    PriceLadder priceBuyNMC;  // more customers, or more time
    PriceLadder priceBuyNSC;  // a broken rule made good
    int gemSkipGame = 5;      // gems for leaving a lost level behind

    // Boosters, in gems, singly and by threes.
    int PriceBoostIce = 0;
    int PriceBoostCake = 0;
    int PriceBoostServer = 0;
    int PriceBoostIceX3 = 0;
    int PriceBoostCakeX3 = 0;
    int PriceBoostServerX3 = 0;
    int priceBoostNoBurnX3 = 0;
    int priceBoostFastCookX3 = 0;
    int priceBoostDoubleCoinX3 = 0;
    int percentSaleBoost = 10;
    int timeStopBoost = 10;  // seconds

    std::array<int, 9> rewardLuckyBox{};
    std::array<int, 9> percentRewardLuckyBox{};  // how often each of them is drawn

    int rewardGemConnect = 0;
    int rewardGemLike = 0;
    int rewardGemFollowPinter = 0;
    int rewardGemFollowIntar = 0;
    int rewardCoinInvite = 0;
    int rewardCoinLike = 0;
    int rewardCoinFollowPinter = 0;
    int rewardCoinFollowIntar = 0;

    std::array<StoreReward, 4> rewardIAPBundles = {{
        {.gems = 250, .noBurn = 1, .lollipop = 1},
        {.gems = 500, .noBurn = 2, .timeStop = 2, .serveFast = 2},
        {2750, 7, 7, 7, 7, 7, 7, 0},
        {10000, 24, 24, 24, 24, 24, 24, 0},
    }};
    std::array<StoreReward, 3> rewardIAPVip = {{
        {.gems = 30, .tickets = 1},
        {.gems = 300, .tickets = 1},
        {.gems = 300, .tickets = 1},
    }};
    StoreReward rewardIAPNormal = {.gems = 2000, .tickets = 15};

    // What the store's packs hold, and what they cost in the currency of the catalogue.
    int iapGem1 = 30, iapGem2 = 180, iapGem3 = 400;
    int iapGemPackGem1 = 1050, iapGemPackGem2 = 2200, iapGemPackGem3 = 4500;
    int iapCoinStarterPack = 10000, iapGemStarterPack = 25;
    int totalCoinPantryLevel1 = 5000, totalCoinPantryLevel2 = 10000;
    float moneyPack1 = 0, moneyPack2 = 0, moneyPack3 = 0, moneyPack4 = 0, moneyPack5 = 0, moneyPack6 = 0;
    float moneyPantry = 0, moneyStarterPack = 0, moneyStarterPackSale = 0;
};

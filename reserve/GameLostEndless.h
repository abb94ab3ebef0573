// The end of the older endless level, and the two offers to go on with it for coins.
#pragma once

#include <functional>

#include "engine/stage/Object.h"
#include "engine/text/Text.h"

struct OlderRun {
    bool hasFullKitchen = false;             // its introduction has been shown
    int numCusDone = 0;                      // guests served
    int numBuyEl = 0;                        // how often the run was bought another chance
    int numCoiBuyEl = 0;                     // coins that the last further chance cost
    int Coin1Endless = 0, Coin2Endless = 0;  // coins for the first further chance: up to 50 guests, and above
    int Gem1Endless = 0, Gem2Endless = 0;    // gems for every 25 guests: below 125, and from there on
};
inline struct OlderRun OlderRun;

// An offer to go on with the run for coins. The level waits while it is shown.
class GoOnForCoins : public Component {
public:
    int numberCoin = 0;

    void OnCreate() override;
    void OnEnable() override;

protected:
    bool Pay();  // pays, and goes on. False: the shop opens instead
};

class GameLostEndless final : public GoOnForCoins {
public:
    static inline Ref<GameLostEndless> intance;

    Ref<Text> txtEarnedCoin, txtEarnedGem, txtBuyCoin;
    Ref<Object> iconFire, iconAngry, iconBin;
    std::function<void()> emptyPans;

    void ButtonBuy();
    void BackMap();  // with the coins of the run

    static int CaculateNumCoin(int numCus);
    static int CaculateGemEarn(int numCus);
    static int CaculateGemEl(int numCus);
    static int CaculateLostGem(int numCus);

    void OnEnable() override;

private:
    bool isLeaving_ = false;
};

class BuyEndless final : public GoOnForCoins {
public:
    Ref<Text> txtCoins;
    Ref<Object> GameLost;

    void ButtonBuy() { Pay(); }
    void Quit();

    static int Price(int numCus);

    void OnEnable() override;
};

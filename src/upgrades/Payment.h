// How the purse, as it is now, would pay for an offer. Gems make up for missing coins; coins never for missing gems.
#pragma once

#include "upgrades/Wares.h"

struct Payment {
    int coins = 0;
    int gems = 0;
    bool isShort = false;    // of coins: the player is asked whether gems may stand in for them
    bool isCovered = false;  // by coins and gems together

    static Payment For(const Offer& offer);
    bool IsOutright() const { return isCovered && !isShort; }
};

// A ware's next rank, if the player's coins buy it at once.
std::optional<Offer> AffordableNow(const Ware& ware);

// How many upgrades the player's coins buy at once, in all restaurants that are open.
int UpgradesWithinMeans();

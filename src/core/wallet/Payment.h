// How the purse, as it is now, would pay a price. Gems make up for missing coins; coins never for missing gems.
#pragma once

struct Payment {
    int coins = 0;
    int gems = 0;
    bool isShort = false;    // of coins: the player is asked whether gems may stand in for them
    bool isCovered = false;  // by coins and gems together

    static Payment For(int priceCoin, int priceGem);
    bool IsOutright() const { return isCovered && !isShort; }
};

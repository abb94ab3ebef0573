// How the purse, as it is now, would pay a price. Gems make up for missing coins; coins never for missing gems.
#pragma once

#include <vector>

struct Payment {
    // Gems stand in for missing coins, and are rounded down: the last few coins, worth less than a gem, cost nothing.
    // WantsAGem: only for a player who has one more gem, or an empty purse would buy cheap things.
    enum class Rest : unsigned char { WantsAGem, IsAGift };

    int coins = 0;
    int gems = 0;            // to pay, rounded down in favour of the player; uncovered: how many it would take
    bool isShort = false;    // of coins: the player is asked whether gems may stand in for them
    bool isCovered = false;  // by coins and gems together, to the last coin

    // The purse may be about to hold more coins.
    static Payment For(int priceCoin, int priceGem, int moreCoins = 0, Rest rest = Rest::WantsAGem);

    // The player can pay it all, and no gems have to stand in for coins.
    bool IsOutright() const { return isCovered && !isShort; }

    // How many things the player's coins buy outright, one after the other.
    static int CountOutright(std::vector<int> prices);
};

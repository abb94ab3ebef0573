// How the purse, as it is now, would pay a price. Gems make up for missing coins; coins never for missing gems.
#pragma once

#include <vector>

struct Payment {
    // What happens to the last few missing coins, which are worth less than a gem. WantsAGem: they are free only for a
    // player who has another gem, or an empty purse would buy cheap things. IsAGift: they are always free.
    enum class Rest : unsigned char { WantsAGem, IsAGift };

    int coins = 0;
    int gems = 0;          // gems to pay, rounded down in favour of the player; if not covered: how many it would take
    bool isShort = false;  // coins are missing, and the player is asked whether gems may stand in for them
    bool isCovered = false;  // coins and gems together are enough, to the last coin

    // moreCoins: coins that the purse is about to get.
    static Payment For(int priceCoin, int priceGem, int moreCoins = 0, Rest rest = Rest::WantsAGem);

    // The player can pay it all, and no gems have to stand in for coins.
    bool IsOutright() const { return isCovered && !isShort; }

    // How many things the player's coins buy outright, one after the other.
    static int CountOutright(std::vector<int> prices);
};

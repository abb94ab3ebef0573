#include "core/wallet/Payment.h"

#include <algorithm>

#include "core/wallet/GameConstan.h"

// What is less than a gem's worth is on the house.
Payment Payment::For(int priceCoin, int priceGem) {
    const int coins = std::min(std::max(GameConstan::GetCoin(), 0), priceCoin);
    const int missing = priceCoin - coins;
    const int gems = priceGem + missing / std::max(GameConstan.exchangeRate, 1);
    return {
        .coins = coins, .gems = gems, .isShort = missing > 0, .isCovered = std::max(GameConstan::GetGem(), 0) >= gems};
}

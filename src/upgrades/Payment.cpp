#include "upgrades/Payment.h"

#include <algorithm>
#include <cstdint>

#include "core/wallet/GameConstan.h"

// What is less than a gem's worth is on the house.
Payment Payment::For(const Offer& offer) {
    const int rate = std::max(GameConstan.exchangeRate, 1);
    const int coins = std::min(std::max(GameConstan::GetCoin(), 0), offer.price);
    const int missing = offer.price - coins;
    const std::int64_t spareGems = std::max(GameConstan::GetGem(), 0) - offer.priceGem;
    return {.coins = coins,
            .gems = offer.priceGem + missing / rate,
            .isConverted = missing > 0,
            .isCovered = spareGems * rate >= missing};
}

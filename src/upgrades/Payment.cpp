/*
 * Works out how coins and gems would pay for an offer. AffordableNow uses that to keep a ware's
 * next rank if its level is open and the coins suffice. UpgradesWithinMeans collects the prices of
 * those offers and counts how many the coins cover in turn.
 */
#include "upgrades/Payment.h"

#include <algorithm>
#include <cstdint>
#include <vector>

#include "core/state/Streets.h"
#include "core/wallet/GameConstan.h"

// What is less than a gem's worth is on the house.
Payment Payment::For(const Offer& offer) {
    // At least 1, since the missing coins are divided by it.
    const int rate = std::max(GameConstan.exchangeRate, 1);
    const int coins = std::min(std::max(GameConstan::GetCoin(), 0), offer.price);
    const int missing = offer.price - coins;
    const std::int64_t spareGems = std::max(GameConstan::GetGem(), 0) - offer.priceGem;
    return {.coins = coins,
            .gems = offer.priceGem + missing / rate,
            .isShort = missing > 0,
            .isCovered = spareGems >= 0 && (missing < rate || spareGems * rate >= missing)};
}

std::optional<Offer> AffordableNow(const Ware& ware) {
    std::optional<Offer> offer = ware.Next();
    if (offer && (offer->levelUnlock > GameConstan::GetLevelOpen() || !Payment::For(*offer).IsOutright()))
        offer.reset();
    return offer;
}

int UpgradesWithinMeans() {
    std::vector<int> prices;
    for (const Restaurant& restaurant : Restaurants) {
        if (!Street::IsOpen(restaurant)) continue;
        for (const Ware& ware : WaresOf(restaurant))
            if (const auto offer = AffordableNow(ware)) prices.push_back(offer->price);
    }
    // Cheapest first buys the most: 100 coins against 50, 30 and 40 leave 70, 30, then -20, so 2.
    std::ranges::sort(prices);
    int coins = GameConstan::GetCoin();
    return static_cast<int>(std::ranges::count_if(prices, [&coins](int price) { return (coins -= price) >= 0; }));
}

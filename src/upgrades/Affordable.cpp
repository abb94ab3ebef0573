#include "upgrades/Affordable.h"

#include <algorithm>
#include <vector>

#include "core/state/Streets.h"
#include "core/wallet/GameConstan.h"

std::optional<Offer> AffordableNow(const Ware& ware, int moreCoins) {
    std::optional<Offer> offer = ware.Next();
    const bool isPaid = offer && offer->price <= GameConstan::GetCoin() + moreCoins &&
                        offer->priceGem <= std::max(GameConstan::GetGem(), 0);
    if (offer && (!isPaid || !ware.IsSold(*offer))) offer.reset();
    return offer;
}

bool IsAnyAffordable(const Restaurant& restaurant) {
    return std::ranges::any_of(WaresOf(restaurant), [](const Ware& ware) { return AffordableNow(ware).has_value(); });
}

int UpgradesWithinMeans() {
    std::vector<int> prices;
    for (const Restaurant& restaurant : Restaurants) {
        if (!Street::IsOpen(restaurant)) continue;
        for (const Ware& ware : WaresOf(restaurant))
            if (const auto offer = AffordableNow(ware)) prices.push_back(offer->price);
    }
    std::ranges::sort(prices);
    int coins = GameConstan::GetCoin();
    return static_cast<int>(std::ranges::count_if(prices, [&coins](int price) { return (coins -= price) >= 0; }));
}

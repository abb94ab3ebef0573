#include "upgrades/Affordable.h"

#include <algorithm>
#include <vector>

#include "core/state/Streets.h"
#include "core/wallet/GameConstan.h"

std::optional<Offer> AffordableNow(const Ware& ware) {
    std::optional<Offer> offer = ware.Next();
    if (offer && (!ware.IsSold(*offer) || !offer->FromPurse().IsOutright())) offer.reset();
    return offer;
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

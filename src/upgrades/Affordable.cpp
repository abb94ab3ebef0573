/*
 * Takes the next offer of a ware, if there is one, and tests it: AffordableNow asks IsToBeHad,
 * while UpgradesForCoins asks only whether it is sold, and for coins.
 */
#include "upgrades/Affordable.h"

#include <algorithm>

#include "core/streets/Streets.h"

std::optional<Offer> AffordableNow(const Ware& ware, int moreCoins) {
    std::optional<Offer> offer = ware.Next();
    return offer && ware.IsToBeHad(*offer, moreCoins) ? offer : std::nullopt;
}

bool IsAnyAffordable(const Restaurant& restaurant) {
    return std::ranges::any_of(WaresOf(restaurant), [](const Ware& ware) { return AffordableNow(ware).has_value(); });
}

std::vector<int> UpgradesForCoins() {
    std::vector<int> prices;
    for (const Restaurant& restaurant : Restaurants) {
        if (!Street::IsOpen(restaurant)) continue;
        for (const Ware& ware : WaresOf(restaurant))
            if (const auto offer = ware.Next(); offer && offer->priceGem == 0 && ware.IsSold(*offer))
                prices.push_back(offer->price);
    }
    // Unsorted, in the order of restaurants and wares; equal prices stay in.
    return prices;
}

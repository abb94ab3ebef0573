// The places of each restaurant that can be decorated, by the words in their preference keys and pictures.
#pragma once

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <string>
#include <string_view>

#include "core/rules/Restaurants.h"
#include "engine/store/Preferences.h"

// Left end of the counter, right end, tables, flowers, machine. Empty: the restaurant has no such place.
using SpotNames = std::array<std::string_view, 5>;

constexpr SpotNames DecorationSpots(const Restaurant& restaurant) {
    switch (restaurant.id) {
        case GameSupport::BURGER: return {"car", "char", "table", "flower", "machine"};
        case GameSupport::CAKE_SHOP: return {"crown", "bag", "table", "flower", "picture"};
        case GameSupport::MEXICAN: return {"animal", "char", "table", "tree", "picture"};
        case GameSupport::DONUT: return {"candy", "", "table", "tree", "animal"};
        case GameSupport::DELI: return {"candy", "box", "table", "tree", "machine"};
        case GameSupport::SUSHI: return {"tree", "char", "table", "plant", "picture"};
        case GameSupport::PIZZA: return {"left", "right", "table", "tree", "picture"};
        case GameSupport::SEAFOOD: return {"bottle", "char", "table", "tree", "picture"};
        case GameSupport::ICE_CREAM: return {"candy", "bear", "table", "flower", "picture"};
    }
    return {};
}

constexpr int kLooksOfASpot = 3;

// How many looks there are to buy for the restaurant's places.
constexpr int LooksOf(const Restaurant& restaurant) {
    const SpotNames spots = DecorationSpots(restaurant);
    return kLooksOfASpot * static_cast<int>(spots.size() - std::ranges::count(spots, ""));
}

// Each look that was bought has a key of its own: "DecorateBurger", "table" and 2.
inline std::string LookKey(std::string_view prefix, std::string_view spot, int look) {
    return fmt::format("{}{}{}", prefix, spot, look);
}
inline int LooksBought(std::string_view prefix, const SpotNames& spots) {
    int bought = 0;
    for (const std::string_view spot : spots)
        for (int look = 1; !spot.empty() && look <= kLooksOfASpot; ++look)
            if (Preferences::GetInt(LookKey(prefix, spot, look)) > 0) ++bought;
    return bought;
}
inline std::string DecorationKey(const Restaurant& restaurant) { return fmt::format("Decorate{}", restaurant.word); }
inline int LooksBought(const Restaurant& restaurant) {
    return LooksBought(DecorationKey(restaurant), DecorationSpots(restaurant));
}

// The key of the number of looks that were bought. Only copies of the progress read it.
inline std::string DecorationLevelKey(const Restaurant& restaurant) { return DecorationKey(restaurant) + "Level"; }

// The beginning of the keys that tell until when this restaurant's new looks are being built.
inline std::string BuildingKey(const Restaurant& restaurant) { return "Dem" + std::to_string(restaurant.shop); }

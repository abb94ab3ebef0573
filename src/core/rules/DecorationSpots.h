// The places of each restaurant that can be decorated, by the words in their preference keys and pictures.
#pragma once

#include <algorithm>
#include <array>
#include <string>
#include <string_view>

#include "core/rules/Restaurants.h"
#include "engine/store/Preferences.h"

// Left end of the counter, right end, tables, flowers, machine. Empty: the restaurant has no such place.
using Spots = std::array<std::string_view, 5>;

constexpr Spots DecorationSpots(const Restaurant& restaurant) {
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
    const Spots spots = DecorationSpots(restaurant);
    return kLooksOfASpot * static_cast<int>(spots.size() - std::ranges::count(spots, ""));
}

// The key that counts the looks bought for all places of the restaurant, and how many those are.
inline std::string DecorationLevelKey(const Restaurant& restaurant) {
    return "Decorate" + std::string(restaurant.word) + "Level";
}
inline int LooksBought(const Restaurant& restaurant) { return Preferences::GetInt(DecorationLevelKey(restaurant)); }

// So begin the keys that tell until when its new looks are being built.
inline std::string BuildingKey(const Restaurant& restaurant) { return "Dem" + std::to_string(restaurant.shop); }

// What each kitchen is made of, and what of it the player can upgrade: pans, dishes, machines and ingredients.
#pragma once

#include <array>
#include <span>
#include <string_view>

#include "core/rules/Restaurants.h"

struct KitchenItem {
    static constexpr int kBest = 3;
    using ByRank = std::array<int, kBest>;
    static constexpr ByRank kOneTwoThree{1, 2, 3};

    int product;                    // its number in the restaurant's table of products
    std::string_view key;           // the preference that holds its level
    ByRank levels = kOneTwoThree;   // what that preference holds at each rank
    ByRank places{};                // how many pans, plates, glasses or bowls it brings; none: it is an ingredient
    std::string_view timeKey = {};  // the preference that holds its cooking time, if it cooks
    bool isSold = true;             // in the shop of upgrades

    bool IsFood() const { return places.front() == 0; }

    int Level() const;   // as stored
    int Bought() const;  // 1 to 3, as the player has upgraded it
};

std::span<const KitchenItem> KitchenItems(const Restaurant& restaurant);

// What each kitchen is made of, and what of it the player can upgrade: pans, dishes, machines and ingredients.
#pragma once

#include <span>
#include <string_view>
#include <variant>

#include "core/rules/Restaurants.h"

struct KitchenItem {
    int product;  // its number in the restaurant's upgrade table
    int firstLevel = 1;
    std::string_view key;  // the preference that holds its level: 1 to 3, for places their number

    // Where play reads them; none where it doesn't.
    int* level = nullptr;
    int* price = nullptr;   // coins that a portion adds to a dish
    int* places = nullptr;  // how many pans or dishes of this kind stand in the kitchen

    std::string_view timeKey = {};  // the preference that holds its cooking time
    std::variant<int*, float*> time = static_cast<int*>(nullptr);

    int Level() const;   // as stored
    int Rank() const;    // 1 to 3, as it is played with: where two pans stand from the beginning, two are the first
    int InPlay() const;  // its level in the kitchen that opens next: a night shift has the best of everything
    void SetTime(int seconds) const;
};

std::span<const KitchenItem> KitchenItems(const Restaurant& restaurant);

// Puts the restaurant's own pans and dishes into the kitchen that is played next.
void CountPansAndDishes(const Restaurant& restaurant);

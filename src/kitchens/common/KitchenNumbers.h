// What the player's upgrades are worth in tonight's kitchen, by product.
#pragma once

#include <map>

#include "numbers/Menu.h"

struct KitchenNumbers {
    std::map<Foods, int> seconds;  // seconds that a pan, an oven or a machine needs
    std::map<Foods, int> prices;   // coins for a portion of an ingredient

    explicit KitchenNumbers(const Restaurant& restaurant);

    int PriceOf(Foods foods) const;
};

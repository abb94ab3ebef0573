// What the player's upgrades are worth: seconds of cooking, and coins for each ingredient.
#pragma once

#include "core/rules/Restaurants.h"

struct KitchenNumbers {
    // Once, when the kitchen opens. What the game database doesn't know stays as it was, and is reported.
    static void Read(const Restaurant& restaurant);
};

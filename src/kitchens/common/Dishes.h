// What each restaurant serves. Every dish has a code: the stations put it on a plate, and a customer asks for it.
#pragma once

#include <array>
#include <span>

#include "core/rules/Restaurants.h"

struct Dish {
    int code;
    bool hasTopping;                   // as a daily goal and an achievement count them
    std::array<const int*, 7> prices;  // of all that is on it, at the player's upgrades
    void (*countServed)();             // among the burgers, cakes, … of the achievements

    int Price() const;
};

std::span<const Dish> DishesOf(const Restaurant& restaurant);

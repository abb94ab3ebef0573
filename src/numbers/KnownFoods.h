// The foods that a kitchen has offered the player so far.
#pragma once

#include <optional>

#include "numbers/Menu.h"

struct KnownFoods {
    static std::optional<Foods> In(const Restaurant& restaurant);  // none: a copy from another device has no list
    static void Remember(const Restaurant& restaurant, Foods foods);
};

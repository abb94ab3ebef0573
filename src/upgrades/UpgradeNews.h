// Whether something new can be bought for a kitchen: the coins are enough for it, and the player has not seen that in
// the shop.
#pragma once

#include <set>
#include <string_view>
#include <utility>

#include "core/state/Remembered.h"

struct Restaurant;

struct UpgradeNews {
    using Wares = std::set<std::pair<std::string_view, int>>;  // each ware by its key and rank

    static inline Remembered<Wares> seen;  // the wares that the player has seen in the shops

    // The wares that are news now. A ware that has become too dear is forgotten, and will be news again once there is
    // money for it.
    static Wares TakeStock(const Restaurant& restaurant);
};

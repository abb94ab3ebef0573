// Something new can be bought for a kitchen: the coins are enough for it, and the player has not seen that in the shop.
#pragma once

#include <set>
#include <string_view>
#include <utility>

struct Restaurant;

struct UpgradeNews {
    using Wares = std::set<std::pair<std::string_view, int>>;  // their keys, and the ranks that they have

    static inline Wares seen;  // in the shops, since the game began

    static Wares Of(const Restaurant& restaurant);
};

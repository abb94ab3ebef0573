// Everything that is sold for money, with what it holds right now.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/rules/ModelReward.h"

struct StoreProduct {
    enum Kind { Gems, Coins, Bundle, StarterPack, Pantry, Membership };

    Kind kind;
    int number;  // the product's number among its kind, from 0
    std::string id;
    float money;        // in the currency of the catalogue; the player sees the service's own price
    ModelReward goods;  // a membership brings them every day

    static std::vector<StoreProduct> All();
    static StoreProduct Of(Kind kind, int number = 0);
    static std::optional<StoreProduct> Named(std::string_view id);
};

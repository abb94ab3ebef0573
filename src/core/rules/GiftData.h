// What a mail from the makers brings: presents, or new values for what the player has. A value that is missing or below
// 0 changes nothing.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"
#include "core/rules/ModelReward.h"

struct GiftData {
    PerBooster<std::optional<int>> boosters;
    std::optional<int> gem = {};
    std::optional<int> coin = {};
    std::optional<int> infinite_heart = {};  // seconds
    std::optional<int> ticket = {};
    std::optional<int> set_levels = {};
    std::optional<int> set_stars = {};
    std::optional<int> set_tier = {};

    ModelReward GetModelRewardByGift() const;
};

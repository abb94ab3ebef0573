// What a mail brings: presents, or values that the player's own are to be set to. A value that the mail doesn't name,
// or that is below 0, stays as it is.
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

// What a mail brings: presents, or values that the player's own are to be set to. What it doesn't name, or what is
// below 0, stays as it is.
#pragma once

#include <optional>

struct GiftData {
    std::optional<int> boost_ice = {};
    std::optional<int> boost_serve = {};
    std::optional<int> boost_pan = {};
    std::optional<int> boost_x2 = {};
    std::optional<int> boost_time = {};
    std::optional<int> boost_cake = {};
    std::optional<int> gem = {};
    std::optional<int> coin = {};
    std::optional<int> infinite_heart = {};  // seconds
    std::optional<int> ticket = {};
    std::optional<int> set_levels = {};
    std::optional<int> set_stars = {};
    std::optional<int> set_tier = {};
};

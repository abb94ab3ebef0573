// Everything that a reward can hold, in the order in which it is shown, with its picture in interface/icons.
#pragma once

#include <algorithm>
#include <string_view>
#include <vector>

#include "core/rules/ModelReward.h"

struct ShownGood {
    Good good;
    std::string_view icon;
};

inline const std::vector<ShownGood> kGoods = [] {
    std::vector<ShownGood> all{{&ModelReward::coin, "coin"}, {&ModelReward::whisk, "gem"}};
    for (const BoosterRow& row : Boosters) all.push_back({row.id, row.picture});
    all.insert(all.end(), {{&ModelReward::infiniteHeart, "heart-infinite"},
                           {&ModelReward::tickets, "ticket"},
                           {&ModelReward::level, "level"},
                           {&ModelReward::stars, "star"},
                           {&ModelReward::tie, "medal"}});
    return all;
}();

inline std::string_view IconOf(Good good) { return std::ranges::find(kGoods, good, &ShownGood::good)->icon; }

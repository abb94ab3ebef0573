// Everything that a reward can hold, in the order in which it is shown, with its picture in interface/icons.
#pragma once

#include <string_view>

#include "core/rules/ModelReward.h"

struct Good {
    int ModelReward::*amount;
    std::string_view icon;
};

inline constexpr Good kGoods[] = {
    {&ModelReward::coin, "coin"},
    {&ModelReward::whisk, "gem"},
    {&ModelReward::boostIce, "happy-hour"},
    {&ModelReward::boostCake, "lollipop"},
    {&ModelReward::boostServe, "groceries"},
    {&ModelReward::boostPan, "no-burn"},
    {&ModelReward::boostX2, "double-coins"},
    {&ModelReward::boostTime, "fast-cooking"},
    {&ModelReward::infiniteHeart, "heart-infinite"},
    {&ModelReward::tickets, "ticket"},
    {&ModelReward::level, "level"},
    {&ModelReward::stars, "star"},
    {&ModelReward::tie, "medal"},
};

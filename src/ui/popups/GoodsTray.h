// What a gift holds, shown side by side before it is claimed.
#pragma once

#include <string_view>

#include "core/rules/ModelReward.h"
#include "ui/popups/Goods.h"

class Object;

int GoodsIn(const ModelReward& reward);
constexpr int CalculateGridConstantRow(int totalGift, int splitNum) {  // the rows for so many things, splitNum in each
    return (totalGift + splitNum - 1) / splitNum;
}

// Adds one thing of a gift, and how much of it there is, in a copy of that drawing.
Object& AddGood(Object& place, std::string_view drawing, const ShownGood& good, int amount);

// Lays out the goods around the middle of the place, in a room 640 wide and `high` high. Whatever lay there before goes
// away.
void LayOutGoods(const ModelReward& reward, Object& place, float high = 132);

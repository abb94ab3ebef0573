// What a gift holds, shown side by side before it is claimed.
#pragma once

#include <string_view>

#include "core/rules/ModelReward.h"
#include "ui/popups/Goods.h"

class Object;

int GoodsIn(const ModelReward& reward);
constexpr int CalculateGridConstantRow(int totalGift, int splitNum) {  // rows for so many things, splitNum in each
    return (totalGift + splitNum - 1) / splitNum;
}

// One thing of a gift, and how much of it, as that drawing shows it.
Object& AddGood(Object& place, std::string_view drawing, const ShownGood& good, int amount);

// Around the middle of the place, 640 wide and so high. What lay there goes.
void LayOutGoods(const ModelReward& reward, Object& place, float high = 132);

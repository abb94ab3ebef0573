// What a gift holds, shown side by side before it is claimed.
#pragma once

#include "core/rules/ModelReward.h"

class Object;

int GoodsIn(const ModelReward& reward);

// Around the middle of the place, 640 wide and so high. What lay there goes.
void LayOutGoods(const ModelReward& reward, Object& place, float high = 132);

// What a gift holds, shown side by side before it is claimed.
#pragma once

#include "core/rules/ModelReward.h"

class Object;

int GoodsIn(const ModelReward& reward);

// Around the middle of the place, within 640 by 136. What lay there goes.
void LayOutGoods(const ModelReward& reward, Object& place);

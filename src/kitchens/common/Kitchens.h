// The kitchens that have opened.
#pragma once

#include <span>

#include "kitchens/common/KitchenPlan.h"

std::span<const KitchenPlan* const> KitchenPlans();

// A restaurant opens its kitchen with one line below its plan: const OpenKitchen kOpen(FoodManage1::plan);
struct OpenKitchen {
    explicit OpenKitchen(const KitchenPlan& plan);
};

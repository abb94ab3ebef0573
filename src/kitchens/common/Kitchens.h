// The kitchens that have opened.
#pragma once

#include <span>

#include "kitchens/common/KitchenPlan.h"

std::span<const KitchenPlan* const> KitchenPlans();

// Refuses to compile a plan in which one of the foods has no picture on the plate.
struct WholePlan {
    consteval WholePlan(const KitchenPlan& its) : plan(its) {
        for (const KitchenItem& item : KitchenItems(RestaurantOf(its.restaurant))) {
            bool isSeen = !item.IsFood();
            for (const DishLayer& layer : its.layers) isSeen = isSeen || (layer.food & Product(item.product)) != 0;
            if (!isSeen) throw "one of the foods in core/rules/KitchenItems.h has no DishLayer in this plan";
        }
    }

    const KitchenPlan& plan;
};

// A restaurant opens its kitchen with one line below its plan: const OpenKitchen kOpen(FoodManage1::plan);
struct OpenKitchen {
    explicit OpenKitchen(WholePlan whole);
};

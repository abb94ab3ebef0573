/*
 * Collects the plans of all kitchens that open, sorted by restaurant after each addition.
 */
#include "kitchens/common/Kitchens.h"

#include <algorithm>

namespace {
std::vector<const KitchenPlan*>& All() {
    // Made at first use, because kitchens open from static objects, whose order across files isn't
    // fixed.
    static std::vector<const KitchenPlan*> all;
    return all;
}
}  // namespace

OpenKitchen::OpenKitchen(WholePlan whole) {
    All().push_back(&whole.plan);
    std::ranges::sort(All(), {}, &KitchenPlan::restaurant);
}

std::span<const KitchenPlan* const> KitchenPlans() { return All(); }

#include "kitchens/common/Kitchens.h"

#include <algorithm>

namespace {
std::vector<const KitchenPlan*>& All() {
    static std::vector<const KitchenPlan*> all;
    return all;
}
}  // namespace

OpenKitchen::OpenKitchen(const KitchenPlan& plan) {
    All().push_back(&plan);
    std::ranges::sort(All(), {}, &KitchenPlan::restaurant);
}

std::span<const KitchenPlan* const> KitchenPlans() { return All(); }

// The donut shop: vanilla donuts with sugar and jam, chocolate ones with icing and a swirl, their holes, and coffee.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage2 {
    // The donut shop's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        PanDonut = Product("DonutPanDonut"),
        DishDonut = Product("DonutDishDonut"),
        Vanilla = Product("DonutVanillaUp"),
        Chocolate = Product("DonutChocolateUp"),
        Sugar = Product("DonutSugarUp"),
        ChocolateIcing = Product("DonutChocolateIcingUp"),
        HoleMachine = Product("DonutHoleMachineUp"),
        Hole = Product("DonutHoleUp"),
        Swirl = Product("DonutSwirlUp"),
        Jelly = Product("DonutJellyUp"),
        CoffeMachine = Product("DonutCoffeMachineUp"),
        Coffe = Product("DonutCoffeUp"),
    };

    static const KitchenPlan plan;
};

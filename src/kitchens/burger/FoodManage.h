// The diner: burgers with cheese, lettuce, bacon and tomato, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage {
    // The diner's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        PanMeat = Product("Pan1"),
        Disk = Product("Disk1"),
        Bun1 = Product("BurgerUp"),
        Meat = Product("MeatUp"),
        Bacon = Product("BaconUp"),
        Soda = Product("SodaUp"),
        Chesse = Product("CheeseUp"),
        Lectuce = Product("LettuceUp"),
        SodaMachine = Product("CokeUp"),
        Tomato = Product("TomatoUp"),
    };

    static const KitchenPlan plan;
};

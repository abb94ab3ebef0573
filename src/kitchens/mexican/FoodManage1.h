// The cantina: burritos and tacos from two stoves, guacamole, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage1 {
    // The cantina's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        PanBurrito = Product("MexicanPanBurrito"),
        PanTaco = Product("MexicanPanTaco"),
        DishBurrito = Product("MexicanDishBurrito"),
        DishTaco = Product("MexicanDishTaco"),
        Rice = Product("MexicanRiceUp"),
        Taco = Product("MexicanTacoUp"),  // the shell
        Cheese = Product("MexicanCheeseUp"),
        MeatBurrito = Product("MexicanMeatBurritoUp"),
        Salad = Product("MexicanSaladUp"),
        Guacamol = Product("MexicanGuacamolUp"),
        MeatTaco = Product("MexicanMeatTacoUp"),
        Soda = Product("MexicanSodaUp"),
        SodaMachine = Product("MexicanSodaMachineUp"),
        MachineGuacamol = Product("MexicanGuacamolMachineUp"),
        Tomato = Product("MexicanTomatoUp"),
        Burrito = Product("MexicanBurritoUp"),  // the tortilla
    };

    static const KitchenPlan plan;
};

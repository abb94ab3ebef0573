// The pizzeria: pizzas are topped on a table and baked in brick ovens; there is fried chicken, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager6 {
    // The pizzeria's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        OvenPizza = Product("OvenPizza"),
        BunPizza = Product("BunPizzaUp"),  // the dough
        DishPizza = Product("DishPizza"),
        Mushrooms = Product("MushroomsUp"),
        Peppers = Product("PeppersUp"),
        Mozarella = Product("MozarellaUp"),
        Sauce = Product("SauceUp"),
        SodaPizza = Product("SodaPizzaUp"),
        SodaMachine = Product("MSodaPizzaUp"),
        ChickenMachine = Product("ChickenMachineUp"),
        Chicken = Product("ChickenUp"),
        Pepperoni = Product("PepperoniUp"),
    };

    static const KitchenPlan plan;
};

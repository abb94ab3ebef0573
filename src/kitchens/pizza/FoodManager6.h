// The pizzeria: pizzas are topped on a table and baked in brick ovens; there is fried chicken, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager6 {
    // By their Id under [Products] in assets/gamedata/kitchens/pizza.txt.
    enum Products : Foods {
        OvenPizza = Product(1),
        BunPizza = Product(2),  // the dough
        DishPizza = Product(3),
        Mushrooms = Product(4),
        Peppers = Product(5),
        Mozarella = Product(6),
        Sauce = Product(7),
        SodaPizza = Product(8),
        SodaMachine = Product(9),
        ChickenMachine = Product(10),
        Chicken = Product(11),
        Pepperoni = Product(12),
    };

    static const KitchenPlan plan;
};

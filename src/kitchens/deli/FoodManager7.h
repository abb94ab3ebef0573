// The deli: toasted sandwiches with ham, salad, cheese and tomato, donuts, soup, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager7 {
    // By their Id under [Products] in assets/gamedata/kitchens/deli.txt.
    enum Products : Foods {
        BunPan = Product(1),
        DonutPan = Product(2),
        SandwichDish = Product(3),
        DonutDish = Product(4),
        Bun = Product(5),
        Donut = Product(6),
        Meat = Product(7),
        Soda = Product(8),
        SodaMachine = Product(9),
        SoupMachine = Product(10),
        Salad = Product(11),
        Cheese = Product(12),
        Tomato = Product(13),
        Soup = Product(14),
    };

    static const KitchenPlan plan;
};

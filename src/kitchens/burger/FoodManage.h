// The diner: burgers with cheese, lettuce, bacon and tomato, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage {
    // By their Id under [Products] in assets/gamedata/kitchens/burger.txt.
    enum Products : Foods {
        PanMeat = Product(1),
        Disk = Product(2),
        Bun1 = Product(3),
        Meat = Product(4),
        Bacon = Product(5),
        Soda = Product(6),
        Chesse = Product(7),
        Lectuce = Product(8),
        SodaMachine = Product(9),
        Tomato = Product(10),
    };

    static const KitchenPlan plan;
};

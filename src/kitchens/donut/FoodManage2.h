// The donut shop: vanilla donuts with sugar and jam, chocolate ones with icing and a swirl, their holes, and coffee.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage2 {
    // By their Id under [Products] in assets/gamedata/kitchens/donut.txt.
    enum Products : Foods {
        PanDonut = Product(1),
        DishDonut = Product(2),
        Vanilla = Product(3),
        Chocolate = Product(4),
        Sugar = Product(5),
        ChocolateIcing = Product(6),
        HoleMachine = Product(7),
        Hole = Product(8),
        Swirl = Product(9),
        Jelly = Product(10),
        CoffeMachine = Product(11),
        Coffe = Product(12),
    };

    static const KitchenPlan plan;
};

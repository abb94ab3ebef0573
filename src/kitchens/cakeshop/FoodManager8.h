// The cake shop: sponges with an icing and the topping that goes with it, cannoli, and cups of cream.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager8 {
    // By their Id under [Products] in assets/gamedata/kitchens/cakeshop.txt.
    enum Products : Foods {
        Vanilla = Product(1),  // the sponge
        DishCake = Product(2),
        PanCake = Product(3),
        Cream = Product(4),
        CreamMachine = Product(5),
        Strawberry = Product(6),
        ChocolateFlake = Product(7),
        BlueBurry = Product(8),
        PinkIcing = Product(9),
        ChocolateIcing = Product(10),
        WhiteIcing = Product(11),
        Canolli = Product(12),
        PanCanolli = Product(13),
        DishCanolli = Product(14),
    };

    static const KitchenPlan plan;
};

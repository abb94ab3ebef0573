// The cantina: burritos and tacos from two stoves, guacamole, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage1 {
    // By their Id under [Products] in assets/gamedata/kitchens/mexican.txt.
    enum Products : Foods {
        PanBurrito = Product(1),
        PanTaco = Product(2),
        DishBurrito = Product(3),
        DishTaco = Product(4),
        Rice = Product(5),
        Taco = Product(6),  // the shell
        Cheese = Product(7),
        MeatBurrito = Product(8),
        Salad = Product(9),
        Guacamol = Product(10),
        MeatTaco = Product(11),
        Soda = Product(13),
        SodaMachine = Product(14),
        MachineGuacamol = Product(15),
        Tomato = Product(16),
        Burrito = Product(17),  // the tortilla
    };

    static const KitchenPlan plan;
};

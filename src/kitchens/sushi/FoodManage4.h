// The sushi bar: rolls from a bamboo mat, with rice that is cooked ahead; soup, and tea.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage4 {
    // By their Id under [Products] in assets/gamedata/kitchens/sushi.txt.
    enum Products : Foods {
        PanSushi = Product(1),  // the rice cooker
        DishSushi = Product(2),
        Rice = Product(3),
        Seaweed = Product(4),
        Tuna = Product(5),
        Salmon = Product(6),
        Avocado = Product(7),
        Wasabi = Product(8),
        Ginger = Product(9),
        PanSoup = Product(10),
        Soup = Product(11),
        Onion = Product(12),
        TeaMachine = Product(13),
        Tea = Product(14),
    };

    static const KitchenPlan plan;
};

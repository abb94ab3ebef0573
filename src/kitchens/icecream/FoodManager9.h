// The ice-cream parlour: a scoop on a waffle or on a cookie, what goes on top of it, and floats.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager9 {
    // By their Id under [Products] in assets/gamedata/kitchens/icecream.txt.
    enum Products : Foods {
        PanWaffle = Product(1),
        Waffle = Product(2),
        Sauce = Product(3),
        Cherry = Product(4),
        CreamWaffle = Product(5),
        DishWaffle = Product(6),
        PanCookie = Product(7),
        DishCookie = Product(8),
        CookieDough = Product(9),
        CreamCookie = Product(10),
        Chocolate = Product(11),
        Sprinkes = Product(12),
        BeerMachine = Product(13),
        Beer = Product(14),  // the float
    };

    static const KitchenPlan plan;
};

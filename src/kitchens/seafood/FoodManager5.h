// The seafood grill: fish with sauce and lemon, lobster with lettuce and butter, soup, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager5 {
    // By their Id under [Products] in assets/gamedata/kitchens/seafood.txt.
    enum Products : Foods {
        PanFish = Product(1),
        PanShrimp = Product(2),
        FishPlate = Product(3),
        ShrimpPlate = Product(4),
        Fish = Product(5),
        Shrimp = Product(6),  // the lobster
        SauceFish = Product(7),
        Soda = Product(8),
        SodaMachine = Product(9),
        SoupMachine = Product(10),
        SauceLobster = Product(11),
        Lemond = Product(12),
        Lettuces = Product(13),
        Soup = Product(14),
    };

    static const KitchenPlan plan;
};

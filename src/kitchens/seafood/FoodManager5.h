// The seafood grill: fish with sauce and lemon, lobster with lettuce and butter, soup, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager5 {
    // The grill's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        PanFish = Product("FishPan"),
        PanShrimp = Product("ShrimpPan"),
        FishPlate = Product("FishPlate"),
        ShrimpPlate = Product("ShrimpPlate"),
        Fish = Product("FishUp"),
        Shrimp = Product("ShrimpUp"),  // the lobster
        SauceFish = Product("MazineUp"),
        Soda = Product("Soda3Up"),
        SodaMachine = Product("CokeMachineUp"),
        SoupMachine = Product("SoupMachineUp"),
        SauceLobster = Product("SaladsUp"),
        Lemond = Product("LemondUp"),
        Lettuces = Product("Lettuce2Up"),
        Soup = Product("SoupUp2"),
    };

    static const KitchenPlan plan;
};

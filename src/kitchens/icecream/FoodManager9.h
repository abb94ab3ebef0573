// The ice-cream parlour: a scoop on a waffle or on a cookie, what goes on top of it, and floats.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager9 {
    // The parlour's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        PanWaffle = Product("IceCreamPanWaffle"),
        Waffle = Product("IceCreamWaffleUp"),
        Sauce = Product("IceCreamSauceUp"),
        Cherry = Product("IceCreamCherryUp"),
        CreamWaffle = Product("IceCreamCreamWaffleUp"),
        DishWaffle = Product("IceCreamDishWaffle"),
        PanCookie = Product("IceCreamPanCookie"),
        DishCookie = Product("IceCreamDishCookie"),
        CookieDough = Product("IceCreamCookieUp"),
        CreamCookie = Product("IceCreamCreamCookieUp"),
        Chocolate = Product("IceCreamChocolateUp"),
        Sprinkes = Product("IceCreamSprinkesUp"),
        BeerMachine = Product("IceCreamBeerMachineUp"),
        Beer = Product("IceCreamBeerUp"),  // the float
    };

    static const KitchenPlan plan;
};

// The cake shop: sponges with an icing and the topping that goes with it, cannoli, and cups of cream.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager8 {
    // The cake shop's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        Vanilla = Product("CakeShopVanillaUp"),  // the sponge
        DishCake = Product("CakeShopDishCakeUp"),
        PanCake = Product("CakeShopPanVanillaUp"),
        Cream = Product("CakeShopCreamUp"),
        CreamMachine = Product("CakeShopCreamMachineUp"),
        Strawberry = Product("CakeShopStrawBerryUp"),
        ChocolateFlake = Product("CakeShopChocolateFlakeUp"),
        BlueBurry = Product("CakeShopBlueBurryUp"),
        PinkIcing = Product("CakeShopPinkUp"),
        ChocolateIcing = Product("CakeShopChocolateIcingUp"),
        WhiteIcing = Product("CakeShopWhiteUp"),
        Canolli = Product("CakeShopCanolliUp"),
        PanCanolli = Product("CakeShopPanCanolli"),
        DishCanolli = Product("CakeShopDishCanolliUp"),
    };

    static const KitchenPlan plan;
};

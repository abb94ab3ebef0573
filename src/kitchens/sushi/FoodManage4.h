// The sushi bar: rolls from a bamboo mat, with rice that is cooked ahead; soup, and tea.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManage4 {
    // The sushi bar's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        PanSushi = Product("PanSushiUp"),  // the rice cooker
        DishSushi = Product("DishSushiUp"),
        Rice = Product("RiceUp"),
        Seaweed = Product("SeaweedUp"),
        Tuna = Product("TunaUp"),
        Salmon = Product("SalmonUp"),
        Avocado = Product("AvocadoUp"),
        Wasabi = Product("WasabiUp"),
        Ginger = Product("GingerUp"),
        PanSoup = Product("PanSoupUp"),
        Soup = Product("SoupUp"),
        Onion = Product("OnionUp"),
        TeaMachine = Product("TeaMachineUp"),
        Tea = Product("TeaUp"),
    };

    static const KitchenPlan plan;
};

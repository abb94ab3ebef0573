// The deli: toasted sandwiches with ham, salad, cheese and tomato, donuts, soup, and soda.
#pragma once

#include "kitchens/common/KitchenPlan.h"

struct FoodManager7 {
    // The deli's products, by their keys in core/rules/KitchenItems.h.
    enum Products : Foods {
        BunPan = Product("SubwayPan"),
        DonutPan = Product("DonutPan7"),
        SandwichDish = Product("SubwayDish"),
        DonutDish = Product("DishDonut7"),
        Bun = Product("Bun7Up"),
        Donut = Product("Donut7Up"),
        Meat = Product("Meat7Up"),
        Soda = Product("Soda7Up"),
        SodaMachine = Product("MachineSoda7Up"),
        SoupMachine = Product("MachineSoup7Up"),
        Salad = Product("Salad7Up"),
        Cheese = Product("Cheese7Up"),
        Tomato = Product("Tomato7Up"),
        Soup = Product("Soup7Up"),
    };

    static const KitchenPlan plan;
};

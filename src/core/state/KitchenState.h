// The kitchens of the burger, sushi, seafood, pizza and deli restaurants: how far each product is upgraded (1 to 3),
// how long it takes and what a portion of it brings. The other four keep theirs in KitchenStores.h.
#pragma once

struct KitchenState {
    // Every restaurant's pans and dishes, of its two kinds; filled when a level is chosen.
    int Round_Pan_Num = 0;
    int Square_Pan_Num = 0;
    int Dish_Bugger_Num = 0;
    int Dish_Hotdog_Num = 0;

    // Burger.
    int BurgerUp = 0, MeatUp = 0, CheeseUp = 0, LettuceUp = 0, TomatoUp = 0, BaconUp = 0, SodaUp = 0, CokeUp = 0;
    int PriceBurger = 0, PriceMeat = 0, PriceChesse = 0, PriceLettuce = 0, PriceTomato = 0, PriceBacon = 0;
    int PriceSoda = 0;
    float TimeMeat = 0, TimeSoda = 0;

    // Sushi.
    int RiceUp = 0, SeaweedUp = 0, AvocadoUp = 0, TunaUp = 0, SalmonUp = 0, GingerUp = 0, WasabiUp = 0, OnionUp = 0;
    int SoupUp = 0, TeaUp = 0, TeaMachineUp = 0, PanSushiUp = 0, PanSoupUp = 0;
    int PriceRice = 0, PriceSeaWeed = 0, PriceAvocado = 0, PriceTuna = 0, PriceSalmon = 0, PriceGinger = 0;
    int PriceWasabi = 0, PriceOnion = 0, PriceSoup = 0, PriceTea = 0;
    int TimeRice = 0, TimeSoup = 0, TimeTea = 0;

    // Seafood.
    int FishUp = 0, ShrimpUp = 0, MazineUp = 0, LemondUp = 0, SaladsUp = 0, Lettuce2Up = 0, SoupUp2 = 0, Soda3Up = 0;
    int CokeMachineUp = 0, SoupMachineUp = 0;
    int PriceFish = 0, PriceShrimp = 0, PriceMazine = 0, PriceLemond = 0, PriceSalads = 0, PriceLettuce2 = 0;
    int PriceSoup2 = 0, PriceCoke = 0;
    int TimeFish = 5, TimeShrimp = 5, TimeMachinCoke = 5, TimeSoup2 = 5;

    // Pizza.
    int BunPizzaUp = 0, SauceUp = 0, MozarellaUp = 0, PeppersUp = 0, MushroomsUp = 0, PepperoniUp = 0;
    int ChickenUp = 0, ChickenMachineUp = 0, SodaPizzaUp = 0, MSodaPizzaUp = 0;
    int PriceBunPizza = 0, PriceSauce = 0, PriceMozarella = 0, PricePeppers = 0, PriceMushrooms = 0, PricePepperoni = 0;
    int PriceChicken = 0, PriceSodaPizza = 0;
    int TimePizzaMachine = 5, TimeChicken = 5, TimeSodaPizza = 5;

    // Deli.
    int Bun7Up = 0, Meat7Up = 0, Salad7Up = 0, Cheese7Up = 0, Tomato7Up = 0, Donut7Up = 0, DonutMachine7Up = 0;
    int Soup7Up = 0, MachineSoup7Up = 0, Soda7Up = 0, MachineSoda7Up = 0;
    int PriceBun7 = 0, PriceMeat7 = 0, PriceSalad7 = 0, PriceCheese7 = 0, PriceTomato7 = 0, PriceDonut7 = 0;
    int PriceSoup7 = 0, PriceSoda7 = 0;
    int TimeBun7 = 5, TimeDonut7 = 5, TimeSoup7 = 5, TimeSoda7 = 5;
};

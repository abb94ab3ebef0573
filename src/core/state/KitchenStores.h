// The kitchens of the cake shop, the mexican, the donut and the ice cream restaurant: how far each product is upgraded
// (1 to 3), how long it takes and what a portion of it brings. Their products have names that other kitchens use as
// well, so each of the four keeps its own, under preference keys that begin with its name.
#pragma once

#include <string>
#include <string_view>

#include "core/rules/Restaurants.h"

class KitchenStore {
public:
    int GetValues(std::string_view playerPrefName) const;
    void SetValues(std::string_view playerPrefName, int value) const;
    int GetTime(std::string_view playerPrefName) const;

protected:
    constexpr explicit KitchenStore(GameSupport::RESTAURANT_NAME restaurant) : restaurant_(&RestaurantOf(restaurant)) {}

private:
    std::string Key(std::string_view playerPrefName) const;

    const Restaurant* restaurant_;
};

struct CakeShopKitchen : KitchenStore {
    constexpr CakeShopKitchen() : KitchenStore(GameSupport::CAKE_SHOP) {}

    int VanillaUp = 0, PinkUp = 0, ChocolateIcingUp = 0, WhiteUp = 0, StrawBerryUp = 0, ChocolateFlakeUp = 0;
    int BlueBurryUp = 0, CanolliUp = 0, CreamUp = 0, CreamMachineUp = 0;
    int PriceVanilla = 0, PricePink = 0, PriceChocolateIcing = 0, PriceWhite = 0, PriceStrawBerry = 0;
    int PriceChocolateFlake = 0, PriceBlueBurry = 0, PriceCanolli = 0, PriceCream = 0;
    int TimeVanilla = 0, TimeCanolli = 0, TimeCream = 0;
};

struct MexicanKitchen : KitchenStore {
    constexpr MexicanKitchen() : KitchenStore(GameSupport::MEXICAN) {}

    int BurritoUp = 0, MeatBurritoUp = 0, RiceUp = 0, TacoUp = 0, MeatTacoUp = 0, SaladUp = 0, TomatoUp = 0;
    int CheeseUp = 0, GuacamolUp = 0, GuacamolMachineUp = 0, SodaUp = 0, SodaMachineUp = 0;
    int PriceBurrito = 0, PriceMeatBurrito = 0, PriceRice = 0, PriceTaco = 0, PriceMeatTaco = 0, PriceSalad = 0;
    int PriceTomato = 0, PriceCheese = 0, PriceGuacamol = 0, PriceSoda = 0;
    int TimeBurrito = 7, TimeTaco = 7, TimeMachineGuacamol = 7, TimeSoda = 7;
};

struct DonutKitchen : KitchenStore {
    constexpr DonutKitchen() : KitchenStore(GameSupport::DONUT) {}

    int VanillaUp = 0, ChocolateUp = 0, ChocolateIcingUp = 0, SwirlUp = 0, SugarUp = 0, JellyUp = 0;
    int HoleUp = 0, HoleMachineUp = 0, CoffeUp = 0, CoffeMachineUp = 0;
    int PriceVanilla = 0, PriceChocolate = 0, PriceChocolateIcing = 0, PriceSwirl = 0, PriceSugar = 0, PriceJelly = 0;
    int PriceHole = 0, PriceCoffe = 0;
    int TimeDonutPan = 7, TimeHole = 7, TimeCoffe = 7;
};

struct CreamKitchen : KitchenStore {
    constexpr CreamKitchen() : KitchenStore(GameSupport::ICE_CREAM) {}

    int WaffleUp = 0, CreamWaffleUp = 0, SauceUp = 0, CherryUp = 0, CookieUp = 0, CreamCookieUp = 0, ChocolateUp = 0;
    int SprinkesUp = 0, BeerUp = 0, BeerMachineUp = 0;
    int PriceWaffle = 0, PriceCreamWaffle = 0, PriceSauce = 0, PriceCherry = 0, PriceCookie = 0, PriceCreamCookie = 0;
    int PriceChocolate = 0, PriceSprinkes = 0, PriceBeer = 0;
    int TimeWaffle = 5, TimeCookie = 5, TimeBeer = 5;
};

inline CakeShopKitchen CakeShopData;
inline MexicanKitchen MexicanData;
inline DonutKitchen DonutData;
inline CreamKitchen CreamData;

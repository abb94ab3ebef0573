// What each kitchen is made of, and what of it the player can upgrade: pans, dishes, machines and ingredients.
#pragma once

#include <array>
#include <span>
#include <string_view>

#include "core/rules/Restaurants.h"

struct KitchenItem {
    static constexpr int kBest = 3;
    using ByRank = std::array<int, kBest>;
    static constexpr ByRank kOneTwoThree{1, 2, 3};

    int product;                    // the item's number in the restaurant's table of products
    std::string_view key;           // the preference that holds its level
    ByRank levels = kOneTwoThree;   // what that preference holds at each rank
    ByRank places{};                // how many pans, plates, glasses or bowls it brings; none: it is an ingredient
    std::string_view timeKey = {};  // for what cooks: the key under which copies of the progress have its cooking time
    bool isSold = true;             // the shop of upgrades sells this item
    bool isTopping = false;         // dishes with this item count for a trophy and daily goals

    constexpr bool IsFood() const { return places.front() == 0; }

    int Level() const;   // as stored
    int Bought() const;  // 1 to 3, as the player has upgraded it

    static void RaiseToFirst();  // for saves from when a kitchen began with one pan
};

namespace ItemsOf {
using ByRank = KitchenItem::ByRank;
inline constexpr ByRank kOneTwoThree = KitchenItem::kOneTwoThree;
inline constexpr ByRank kFromTwo{2, 3, 4};

// A pan, an oven or a machine. Upgrades make it faster, and bring more of them, or of the glasses and bowls that it
// fills.
constexpr KitchenItem Cooker(int product, std::string_view key, std::string_view timeKey, ByRank places = kOneTwoThree,
                             ByRank levels = kOneTwoThree) {
    return {product, key, levels, places, timeKey};
}
constexpr KitchenItem Plates(int product, std::string_view key, ByRank places = kOneTwoThree,
                             ByRank levels = kOneTwoThree) {
    return {product, key, levels, places};
}
constexpr KitchenItem Food(int product, std::string_view key) { return {product, key}; }
constexpr KitchenItem Extra(int product, std::string_view key) {  // a food that is a topping
    return {.product = product, .key = key, .isTopping = true};
}
constexpr KitchenItem Unsold(int product, std::string_view key) {
    return {.product = product, .key = key, .isSold = false};
}

// clang-format off
inline constexpr KitchenItem Burger[] = {
    Cooker( 1, "Pan1",   "TimeMeat", kFromTwo, kFromTwo),
    Cooker( 9, "CokeUp", "TimeSoda"),
    Plates( 2, "Disk1",  kFromTwo, kFromTwo),
    Food  ( 3, "BurgerUp"),
    Food  ( 4, "MeatUp"),
    Extra ( 5, "BaconUp"),
    Food  ( 6, "SodaUp"),
    Extra ( 7, "CheeseUp"),
    Extra ( 8, "LettuceUp"),
    Extra (10, "TomatoUp"),
};

inline constexpr KitchenItem CakeShop[] = {
    Cooker( 3, "CakeShopPanVanillaUp",   "CakeShopTimeVanilla"),
    Cooker( 5, "CakeShopCreamMachineUp", "CakeShopTimeCream"),
    Cooker(13, "CakeShopPanCanolli",     "CakeShopTimeCanolli", {1, 1, 1}),
    Plates( 2, "CakeShopDishCakeUp"),
    Plates(14, "CakeShopDishCanolliUp"),
    Food  ( 1, "CakeShopVanillaUp"),
    Food  ( 4, "CakeShopCreamUp"),
    Extra ( 6, "CakeShopStrawBerryUp"),
    Extra ( 7, "CakeShopChocolateFlakeUp"),
    Extra ( 8, "CakeShopBlueBurryUp"),
    Food  ( 9, "CakeShopPinkUp"),
    Food  (10, "CakeShopChocolateIcingUp"),
    Food  (11, "CakeShopWhiteUp"),
    Food  (12, "CakeShopCanolliUp"),
};

inline constexpr KitchenItem Mexican[] = {
    Cooker( 1, "MexicanPanBurrito",        "MexicanTimeBurrito"),
    Cooker( 2, "MexicanPanTaco",           "MexicanTimeTaco"),
    Cooker(14, "MexicanSodaMachineUp",     "MexicanTimeSoda"),
    Cooker(15, "MexicanGuacamolMachineUp", "MexicanTimeMachineGuacamol"),
    Plates( 3, "MexicanDishBurrito"),
    Plates( 4, "MexicanDishTaco"),
    Extra ( 5, "MexicanRiceUp"),
    Food  ( 6, "MexicanTacoUp"),
    Extra ( 7, "MexicanCheeseUp"),
    Food  ( 8, "MexicanMeatBurritoUp"),
    Extra ( 9, "MexicanSaladUp"),
    Food  (10, "MexicanGuacamolUp"),
    Food  (11, "MexicanMeatTacoUp"),
    Food  (13, "MexicanSodaUp"),
    Extra (16, "MexicanTomatoUp"),
    Food  (17, "MexicanBurritoUp"),
};

inline constexpr KitchenItem Donut[] = {
    Cooker( 1, "DonutPanDonut",       "DonutTimeDonut", {1, 2, 2}),
    Cooker( 7, "DonutHoleMachineUp",  "DonutTimeHole"),
    Cooker(11, "DonutCoffeMachineUp", "DonutTimeCoffe"),
    Plates( 2, "DonutDishDonut",      kFromTwo, kFromTwo),
    Food  ( 3, "DonutVanillaUp"),
    Food  ( 4, "DonutChocolateUp"),
    Extra ( 5, "DonutSugarUp"),
    Extra ( 6, "DonutChocolateIcingUp"),
    Food  ( 8, "DonutHoleUp"),
    Extra ( 9, "DonutSwirlUp"),
    Extra (10, "DonutJellyUp"),
    Food  (12, "DonutCoffeUp"),
};

inline constexpr KitchenItem Deli[] = {
    Cooker( 1, "SubwayPan",      "TimeBun7", kFromTwo),
    Cooker( 2, "DonutPan7",      "TimeDonut7"),
    Cooker( 9, "MachineSoda7Up", "TimeSoda7"),
    Cooker(10, "MachineSoup7Up", "TimeSoup7"),
    Plates( 3, "SubwayDish",     kFromTwo),
    Plates( 4, "DishDonut7"),
    Food  ( 5, "Bun7Up"),
    Food  ( 6, "Donut7Up"),
    Food  ( 7, "Meat7Up"),
    Food  ( 8, "Soda7Up"),
    Extra (11, "Salad7Up"),
    Extra (12, "Cheese7Up"),
    Extra (13, "Tomato7Up"),
    Food  (14, "Soup7Up"),
};

inline constexpr KitchenItem Sushi[] = {
    Cooker( 1, "PanSushiUp",   "TimeRice"),
    Cooker(10, "PanSoupUp",    "TimeSoup"),
    Cooker(13, "TeaMachineUp", "TimeTea"),
    Plates( 2, "DishSushiUp",  {1, 2, 4}, {1, 2, 4}),
    Food  ( 3, "RiceUp"),
    Food  ( 4, "SeaweedUp"),
    Food  ( 5, "TunaUp"),
    Food  ( 6, "SalmonUp"),
    Food  ( 7, "AvocadoUp"),
    Extra ( 8, "WasabiUp"),
    Unsold( 9, "GingerUp"),
    Food  (11, "SoupUp"),
    Extra (12, "OnionUp"),
    Food  (14, "TeaUp"),
};

inline constexpr KitchenItem Pizza[] = {
    Cooker( 1, "OvenPizza",        "TimePizzaMachine"),
    Cooker( 9, "MSodaPizzaUp",     "TimeSodaPizza"),
    Cooker(10, "ChickenMachineUp", "TimeChicken"),
    Plates( 3, "DishPizza"),
    Food  ( 2, "BunPizzaUp"),
    Extra ( 4, "MushroomsUp"),
    Extra ( 5, "PeppersUp"),
    Extra ( 6, "MozarellaUp"),
    Extra ( 7, "SauceUp"),
    Food  ( 8, "SodaPizzaUp"),
    Food  (11, "ChickenUp"),
    Extra (12, "PepperoniUp"),
};

inline constexpr KitchenItem Seafood[] = {
    Cooker( 1, "FishPan",       "TimeFish"),
    Cooker( 2, "ShrimpPan",     "TimeShrimp"),
    Cooker( 9, "CokeMachineUp", "TimeMachinCoke"),
    Cooker(10, "SoupMachineUp", "TimeSoup2"),
    Plates( 3, "FishPlate"),
    Plates( 4, "ShrimpPlate"),
    Food  ( 5, "FishUp"),
    Food  ( 6, "ShrimpUp"),
    Extra ( 7, "MazineUp"),
    Food  ( 8, "Soda3Up"),
    Extra (11, "SaladsUp"),
    Extra (12, "LemondUp"),
    Extra (13, "Lettuce2Up"),
    Food  (14, "SoupUp2"),
};

inline constexpr KitchenItem IceCream[] = {
    Cooker( 1, "IceCreamPanWaffle",     "IceCreamTimeWaffle"),
    Cooker( 7, "IceCreamPanCookie",     "IceCreamTimeCookie"),
    Cooker(13, "IceCreamBeerMachineUp", "IceCreamTimeBeer"),
    Plates( 6, "IceCreamDishWaffle"),
    Plates( 8, "IceCreamDishCookie"),
    Food  ( 2, "IceCreamWaffleUp"),
    Extra ( 3, "IceCreamSauceUp"),
    Extra ( 4, "IceCreamCherryUp"),
    Food  ( 5, "IceCreamCreamWaffleUp"),
    Food  ( 9, "IceCreamCookieUp"),
    Food  (10, "IceCreamCreamCookieUp"),
    Extra (11, "IceCreamChocolateUp"),
    Extra (12, "IceCreamSprinkesUp"),
    Food  (14, "IceCreamBeerUp"),
};
// clang-format on
}  // namespace ItemsOf

constexpr std::span<const KitchenItem> KitchenItems(const Restaurant& restaurant) {
    switch (restaurant.id) {
        case GameSupport::BURGER: return ItemsOf::Burger;
        case GameSupport::CAKE_SHOP: return ItemsOf::CakeShop;
        case GameSupport::MEXICAN: return ItemsOf::Mexican;
        case GameSupport::DONUT: return ItemsOf::Donut;
        case GameSupport::DELI: return ItemsOf::Deli;
        case GameSupport::SUSHI: return ItemsOf::Sushi;
        case GameSupport::PIZZA: return ItemsOf::Pizza;
        case GameSupport::SEAFOOD: return ItemsOf::Seafood;
        case GameSupport::ICE_CREAM: return ItemsOf::IceCream;
    }
    return {};
}

// The item with this key. The compiler refuses a key that no item has.
consteval const KitchenItem& ItemCalled(std::string_view key) {
    for (const Restaurant& restaurant : Restaurants)
        for (const KitchenItem& item : KitchenItems(restaurant))
            if (item.key == key) return item;
    throw "no kitchen has an item with this key";
}

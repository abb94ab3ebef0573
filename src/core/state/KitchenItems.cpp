#include "core/state/KitchenItems.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/state/KitchenStores.h"
#include "engine/store/Preferences.h"

namespace {
constexpr GameSettingRecord& Game = GameSetting;
constexpr CakeShopKitchen& Cake = CakeShopData;
constexpr MexicanKitchen& Mexican = MexicanData;
constexpr DonutKitchen& Donut = DonutData;
constexpr CreamKitchen& Cream = CreamData;

using Time = std::variant<int*, float*>;

constexpr KitchenItem Pans(int product, std::string_view key, int* places, std::string_view timeKey, Time time,
                           int firstLevel = 1) {
    return {
        .product = product, .firstLevel = firstLevel, .key = key, .places = places, .timeKey = timeKey, .time = time};
}
constexpr KitchenItem Dishes(int product, std::string_view key, int* places, int firstLevel = 1) {
    return {.product = product, .firstLevel = firstLevel, .key = key, .places = places};
}
constexpr KitchenItem Machine(int product, std::string_view key, int* level, std::string_view timeKey, Time time,
                              int* places = nullptr) {
    return {.product = product, .key = key, .level = level, .places = places, .timeKey = timeKey, .time = time};
}
constexpr KitchenItem Food(int product, std::string_view key, int* level, int* price) {
    return {.product = product, .key = key, .level = level, .price = price};
}

// clang-format off
constexpr KitchenItem kBurger[] = {
    Pans   ( 1, "Pan1",      &Game.Round_Pan_Num,   "TimeMeat", &Game.TimeMeat, 2),
    Dishes ( 2, "Disk1",     &Game.Dish_Bugger_Num, 2),
    Food   ( 3, "BurgerUp",  &Game.BurgerUp,        &Game.PriceBurger),
    Food   ( 4, "MeatUp",    &Game.MeatUp,          &Game.PriceMeat),
    Food   (10, "TomatoUp",  &Game.TomatoUp,        &Game.PriceTomato),
    Food   ( 5, "BaconUp",   &Game.BaconUp,         &Game.PriceBacon),
    Machine( 9, "CokeUp",    &Game.CokeUp,          "TimeSoda", &Game.TimeSoda),
    Food   ( 6, "SodaUp",    &Game.SodaUp,          &Game.PriceSoda),
    Food   ( 7, "CheeseUp",  &Game.CheeseUp,        &Game.PriceChesse),
    Food   ( 8, "LettuceUp", &Game.LettuceUp,       &Game.PriceLettuce),
};

constexpr KitchenItem kCakeShop[] = {
    Pans   ( 3, "CakeShopPanVanillaUp",     &Game.Round_Pan_Num,    "CakeShopTimeVanilla", &Cake.TimeVanilla),
    Pans   (13, "CakeShopPanCanolli",       nullptr,                "CakeShopTimeCanolli", &Cake.TimeCanolli),
    Dishes ( 2, "CakeShopDishCakeUp",       &Game.Dish_Bugger_Num),
    Dishes (14, "CakeShopDishCanolliUp",    &Game.Dish_Hotdog_Num),
    Food   ( 6, "CakeShopStrawBerryUp",     &Cake.StrawBerryUp,     &Cake.PriceStrawBerry),
    Food   ( 7, "CakeShopChocolateFlakeUp", &Cake.ChocolateFlakeUp, &Cake.PriceChocolateFlake),
    Food   ( 8, "CakeShopBlueBurryUp",      &Cake.BlueBurryUp,      &Cake.PriceBlueBurry),
    Food   ( 9, "CakeShopPinkUp",           &Cake.PinkUp,           &Cake.PricePink),
    Food   (10, "CakeShopChocolateIcingUp", &Cake.ChocolateIcingUp, &Cake.PriceChocolateIcing),
    Food   (11, "CakeShopWhiteUp",          &Cake.WhiteUp,          &Cake.PriceWhite),
    Food   ( 4, "CakeShopCreamUp",          &Cake.CreamUp,          &Cake.PriceCream),
    Machine( 5, "CakeShopCreamMachineUp",   &Cake.CreamMachineUp,   "CakeShopTimeCream", &Cake.TimeCream),
    Food   (12, "CakeShopCanolliUp",        &Cake.CanolliUp,        &Cake.PriceCanolli),
    Food   ( 1, "CakeShopVanillaUp",        &Cake.VanillaUp,        &Cake.PriceVanilla),
};

constexpr KitchenItem kMexican[] = {
    Food   (17, "MexicanBurritoUp",         &Mexican.BurritoUp,         &Mexican.PriceBurrito),
    Food   ( 6, "MexicanTacoUp",            &Mexican.TacoUp,            &Mexican.PriceTaco),
    Food   ( 9, "MexicanSaladUp",           &Mexican.SaladUp,           &Mexican.PriceSalad),
    Food   ( 7, "MexicanCheeseUp",          &Mexican.CheeseUp,          &Mexican.PriceCheese),
    Food   (16, "MexicanTomatoUp",          &Mexican.TomatoUp,          &Mexican.PriceTomato),
    Food   (11, "MexicanMeatTacoUp",        &Mexican.MeatTacoUp,        &Mexican.PriceMeatTaco),
    Food   ( 8, "MexicanMeatBurritoUp",     &Mexican.MeatBurritoUp,     &Mexican.PriceMeatBurrito),
    Food   ( 5, "MexicanRiceUp",            &Mexican.RiceUp,            &Mexican.PriceRice),
    Food   (13, "MexicanSodaUp",            &Mexican.SodaUp,            &Mexican.PriceSoda),
    Food   (10, "MexicanGuacamolUp",        &Mexican.GuacamolUp,        &Mexican.PriceGuacamol),
    Machine(14, "MexicanSodaMachineUp",     &Mexican.SodaMachineUp,     "MexicanTimeSoda", &Mexican.TimeSoda),
    Machine(15, "MexicanGuacamolMachineUp", &Mexican.GuacamolMachineUp, "MexicanTimeMachineGuacamol", &Mexican.TimeMachineGuacamol),
    Pans   ( 1, "MexicanPanBurrito",        &Game.Round_Pan_Num,        "MexicanTimeBurrito", &Mexican.TimeBurrito),
    Pans   ( 2, "MexicanPanTaco",           &Game.Square_Pan_Num,       "MexicanTimeTaco", &Mexican.TimeTaco),
    Dishes ( 4, "MexicanDishTaco",          &Game.Dish_Hotdog_Num),
    Dishes ( 3, "MexicanDishBurrito",       &Game.Dish_Bugger_Num),
};

constexpr KitchenItem kDonut[] = {
    Pans   ( 1, "DonutPanDonut",         &Game.Round_Pan_Num,     "DonutTimeDonut", &Donut.TimeDonutPan),
    Dishes ( 2, "DonutDishDonut",        &Game.Dish_Bugger_Num,   2),
    Food   ( 3, "DonutVanillaUp",        &Donut.VanillaUp,        &Donut.PriceVanilla),
    Food   ( 4, "DonutChocolateUp",      &Donut.ChocolateUp,      &Donut.PriceChocolate),
    Food   ( 6, "DonutChocolateIcingUp", &Donut.ChocolateIcingUp, &Donut.PriceChocolateIcing),
    Food   ( 5, "DonutSugarUp",          &Donut.SugarUp,          &Donut.PriceSugar),
    Food   (10, "DonutJellyUp",          &Donut.JellyUp,          &Donut.PriceJelly),
    Food   ( 9, "DonutSwirlUp",          &Donut.SwirlUp,          &Donut.PriceSwirl),
    Food   ( 8, "DonutHoleUp",           &Donut.HoleUp,           &Donut.PriceHole),
    Machine( 7, "DonutHoleMachineUp",    &Donut.HoleMachineUp,    "DonutTimeHole", &Donut.TimeHole),
    Food   (12, "DonutCoffeUp",          &Donut.CoffeUp,          &Donut.PriceCoffe),
    Machine(11, "DonutCoffeMachineUp",   &Donut.CoffeMachineUp,   "DonutTimeCoffe", &Donut.TimeCoffe),
};

constexpr KitchenItem kDeli[] = {
    Machine( 2, "DonutPan7",      &Game.DonutMachine7Up, "TimeDonut7", &Game.TimeDonut7, &Game.Square_Pan_Num),
    Dishes ( 4, "DishDonut7",     &Game.Dish_Hotdog_Num),
    Pans   ( 1, "SubwayPan",      &Game.Round_Pan_Num,  "TimeBun7", &Game.TimeBun7),
    Dishes ( 3, "SubwayDish",     &Game.Dish_Bugger_Num),
    Food   ( 6, "Donut7Up",       &Game.Donut7Up,       &Game.PriceDonut7),
    Food   ( 5, "Bun7Up",         &Game.Bun7Up,         &Game.PriceBun7),
    Food   ( 8, "Soda7Up",        &Game.Soda7Up,        &Game.PriceSoda7),
    Machine( 9, "MachineSoda7Up", &Game.MachineSoda7Up, "TimeSoda7", &Game.TimeSoda7),
    Food   (11, "Salad7Up",       &Game.Salad7Up,       &Game.PriceSalad7),
    Food   ( 7, "Meat7Up",        &Game.Meat7Up,        &Game.PriceMeat7),
    Food   (12, "Cheese7Up",      &Game.Cheese7Up,      &Game.PriceCheese7),
    Food   (13, "Tomato7Up",      &Game.Tomato7Up,      &Game.PriceTomato7),
    Food   (14, "Soup7Up",        &Game.Soup7Up,        &Game.PriceSoup7),
    Machine(10, "MachineSoup7Up", &Game.MachineSoup7Up, "TimeSoup7", &Game.TimeSoup7),
};

constexpr KitchenItem kSushi[] = {
    Food   ( 3, "RiceUp",       &Game.RiceUp,       &Game.PriceRice),
    Food   ( 4, "SeaweedUp",    &Game.SeaweedUp,    &Game.PriceSeaWeed),
    Food   ( 7, "AvocadoUp",    &Game.AvocadoUp,    &Game.PriceAvocado),
    Food   ( 5, "TunaUp",       &Game.TunaUp,       &Game.PriceTuna),
    Food   ( 6, "SalmonUp",     &Game.SalmonUp,     &Game.PriceSalmon),
    Food   ( 9, "GingerUp",     &Game.GingerUp,     &Game.PriceGinger),
    Food   ( 8, "WasabiUp",     &Game.WasabiUp,     &Game.PriceWasabi),
    Food   (12, "OnionUp",      &Game.OnionUp,      &Game.PriceOnion),
    Food   (14, "TeaUp",        &Game.TeaUp,        &Game.PriceTea),
    Machine(13, "TeaMachineUp", &Game.TeaMachineUp, "TimeTea", &Game.TimeTea),
    Machine( 1, "PanSushiUp",   &Game.PanSushiUp,   "TimeRice", &Game.TimeRice),
    Dishes ( 2, "DishSushiUp",  &Game.Dish_Bugger_Num),
    Machine(10, "PanSoupUp",    &Game.PanSoupUp,    "TimeSoup", &Game.TimeSoup),
    Food   (11, "SoupUp",       &Game.SoupUp,       &Game.PriceSoup),
};

constexpr KitchenItem kPizza[] = {
    Pans   ( 1, "OvenPizza",        &Game.Square_Pan_Num,   "TimePizzaMachine", &Game.TimePizzaMachine),
    Dishes ( 3, "DishPizza",        &Game.Dish_Hotdog_Num),
    Food   ( 5, "PeppersUp",        &Game.PeppersUp,        &Game.PricePeppers),
    Food   (11, "ChickenUp",        &Game.ChickenUp,        &Game.PriceChicken),
    Machine(10, "ChickenMachineUp", &Game.ChickenMachineUp, "TimeChicken", &Game.TimeChicken),
    Food   ( 2, "BunPizzaUp",       &Game.BunPizzaUp,       &Game.PriceBunPizza),
    Food   (12, "PepperoniUp",      &Game.PepperoniUp,      &Game.PricePepperoni),
    Food   ( 6, "MozarellaUp",      &Game.MozarellaUp,      &Game.PriceMozarella),
    Food   ( 7, "SauceUp",          &Game.SauceUp,          &Game.PriceSauce),
    Food   ( 8, "SodaPizzaUp",      &Game.SodaPizzaUp,      &Game.PriceSodaPizza),
    Food   ( 4, "MushroomsUp",      &Game.MushroomsUp,      &Game.PriceMushrooms),
    Machine( 9, "MSodaPizzaUp",     &Game.MSodaPizzaUp,     "TimeSodaPizza", &Game.TimeSodaPizza),
};

constexpr KitchenItem kSeafood[] = {
    Pans   ( 1, "FishPan",       &Game.Round_Pan_Num,   "TimeFish", &Game.TimeFish),
    Pans   ( 2, "ShrimpPan",     &Game.Square_Pan_Num,  "TimeShrimp", &Game.TimeShrimp),
    Dishes ( 3, "FishPlate",     &Game.Dish_Bugger_Num),
    Dishes ( 4, "ShrimpPlate",   &Game.Dish_Hotdog_Num),
    Food   ( 5, "FishUp",        &Game.FishUp,          &Game.PriceFish),
    Food   ( 6, "ShrimpUp",      &Game.ShrimpUp,        &Game.PriceShrimp),
    Food   ( 7, "MazineUp",      &Game.MazineUp,        &Game.PriceMazine),
    Food   ( 8, "Soda3Up",       &Game.Soda3Up,         &Game.PriceCoke),
    Machine( 9, "CokeMachineUp", &Game.CokeMachineUp,   "TimeMachinCoke", &Game.TimeMachinCoke),
    Machine(10, "SoupMachineUp", &Game.SoupMachineUp,   "TimeSoup2", &Game.TimeSoup2),
    Food   (11, "SaladsUp",      &Game.SaladsUp,        &Game.PriceSalads),
    Food   (12, "LemondUp",      &Game.LemondUp,        &Game.PriceLemond),
    Food   (13, "Lettuce2Up",    &Game.Lettuce2Up,      &Game.PriceLettuce2),
    Food   (14, "SoupUp2",       &Game.SoupUp2,         &Game.PriceSoup2),
};

constexpr KitchenItem kIceCream[] = {
    Food   ( 2, "IceCreamWaffleUp",      &Cream.WaffleUp,       &Cream.PriceWaffle),
    Food   ( 5, "IceCreamCreamWaffleUp", &Cream.CreamWaffleUp,  &Cream.PriceCreamWaffle),
    Food   ( 4, "IceCreamCherryUp",      &Cream.CherryUp,       &Cream.PriceCherry),
    Food   ( 3, "IceCreamSauceUp",       &Cream.SauceUp,        &Cream.PriceSauce),
    Food   ( 9, "IceCreamCookieUp",      &Cream.CookieUp,       &Cream.PriceCookie),
    Food   (10, "IceCreamCreamCookieUp", &Cream.CreamCookieUp,  &Cream.PriceCreamCookie),
    Food   (11, "IceCreamChocolateUp",   &Cream.ChocolateUp,    &Cream.PriceChocolate),
    Food   (12, "IceCreamSprinkesUp",    &Cream.SprinkesUp,     &Cream.PriceSprinkes),
    Food   (14, "IceCreamBeerUp",        &Cream.BeerUp,         &Cream.PriceBeer),
    Machine(13, "IceCreamBeerMachineUp", &Cream.BeerMachineUp,  "IceCreamTimeBeer", &Cream.TimeBeer),
    Pans   ( 1, "IceCreamPanWaffle",     &Game.Round_Pan_Num,   "IceCreamTimeWaffle", &Cream.TimeWaffle),
    Pans   ( 7, "IceCreamPanCookie",     &Game.Square_Pan_Num,  "IceCreamTimeCookie", &Cream.TimeCookie),
    Dishes ( 6, "IceCreamDishWaffle",    &Game.Dish_Bugger_Num),
    Dishes ( 8, "IceCreamDishCookie",    &Game.Dish_Hotdog_Num),
};
// clang-format on
}  // namespace

int KitchenItem::Level() const { return Preferences::GetInt(key, firstLevel); }

int KitchenItem::InPlay() const { return GameSetting.isEndlessLv ? firstLevel + Rank() - 1 : Level(); }

int KitchenItem::Rank() const {
    constexpr int kBest = 3;
    if (GameSetting.isEndlessLv) return kBest;
    return std::clamp(level ? *level : Level() - firstLevel + 1, 1, kBest);
}

void KitchenItem::SetTime(int seconds) const {
    std::visit(
        [seconds](auto* field) {
            if (field) *field = seconds;
        },
        time);
}

std::span<const KitchenItem> KitchenItems(const Restaurant& restaurant) {
    switch (restaurant.id) {
        case GameSupport::BURGER: return kBurger;
        case GameSupport::CAKE_SHOP: return kCakeShop;
        case GameSupport::MEXICAN: return kMexican;
        case GameSupport::DONUT: return kDonut;
        case GameSupport::DELI: return kDeli;
        case GameSupport::SUSHI: return kSushi;
        case GameSupport::PIZZA: return kPizza;
        case GameSupport::SEAFOOD: return kSeafood;
        case GameSupport::ICE_CREAM: return kIceCream;
    }
    return {};
}

void CountPansAndDishes(const Restaurant& restaurant) {
    const auto id = restaurant.id;
    // What stands there from the start and can't be added to.
    GameSetting.Round_Pan_Num = id == GameSupport::SUSHI ? 1 : 0;
    GameSetting.Square_Pan_Num = id == GameSupport::CAKE_SHOP ? 1 : 0;
    GameSetting.Dish_Bugger_Num = id == GameSupport::PIZZA ? 1 : 0;
    GameSetting.Dish_Hotdog_Num = 0;
    for (const KitchenItem& item : KitchenItems(restaurant))
        if (item.places) *item.places = item.InPlay();

    // One and the same pan for both doughs, and never a third.
    if (id == GameSupport::DONUT)
        GameSetting.Round_Pan_Num = GameSetting.Square_Pan_Num = std::min(GameSetting.Round_Pan_Num, 2);
    // The sushi bar's last two plates come together.
    if (id == GameSupport::SUSHI && GameSetting.Dish_Bugger_Num == 3) GameSetting.Dish_Bugger_Num = 4;
}

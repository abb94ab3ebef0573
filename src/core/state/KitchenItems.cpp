/*
 * Holds a fixed table of products for each kitchen and turns a product's stored level into a rank
 * from 1 to 3. KitchenItems picks the table by the restaurant's id. The tables never change: what
 * the player has reached lives in the preferences, under each row's key. Level reads that number,
 * Bought translates it into a rank, and Rank puts the best rank in its place in endless levels.
 */
#include "core/state/KitchenItems.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "engine/store/Preferences.h"

namespace {
using ByRank = KitchenItem::ByRank;
constexpr ByRank kOneTwoThree = KitchenItem::kOneTwoThree;
// As levels, the preference starts at 2, so a stored 3 is rank 2. As places, there are two from
// the first rank on.
constexpr ByRank kFromTwo{2, 3, 4};
constexpr std::string_view kNotSold;

// A pan, an oven or a machine gets faster, and there are more of them, or of the glasses and bowls that it fills.
constexpr KitchenItem Cooker(int product, std::string_view name, std::string_view key, std::string_view timeKey,
                             ByRank places = kOneTwoThree, ByRank levels = kOneTwoThree) {
    // The parameters name places before levels, but the item takes levels first. Both have the
    // same type, so a swap would compile unnoticed.
    return {product, name, key, levels, places, timeKey};
}
constexpr KitchenItem Plates(int product, std::string_view name, std::string_view key, ByRank places = kOneTwoThree,
                             ByRank levels = kOneTwoThree) {
    // Gives no time key, since nothing cooks here. The first number of places must stay above 0,
    // or IsFood would take the item for an ingredient.
    return {product, name, key, levels, places};
}
// Leaves places at zeros, by which IsFood knows an ingredient.
constexpr KitchenItem Food(int product, std::string_view name, std::string_view key) { return {product, name, key}; }

// clang-format off
constexpr KitchenItem kBurger[] = {
    Cooker( 1, "item1",  "Pan1",   "TimeMeat", kFromTwo, kFromTwo),
    Cooker( 9, "item10", "CokeUp", "TimeSoda"),
    Plates( 2, "710",    "Disk1",  kFromTwo, kFromTwo),
    Food  ( 3, "item3",  "BurgerUp"),
    Food  ( 4, "654",    "MeatUp"),
    Food  ( 5, "item7",  "BaconUp"),
    Food  ( 6, "item9",  "SodaUp"),
    Food  ( 7, "655",    "CheeseUp"),
    Food  ( 8, "670",    "LettuceUp"),
    Food  (10, "item8",  "TomatoUp"),
};

// The cooker of product 13 has one place at every rank, so an upgrade adds none. These keys are
// written out in full and must equal what KitchenStore::Key joins.
constexpr KitchenItem kCakeShop[] = {
    Cooker( 3, "item13", "CakeShopPanVanillaUp",   "CakeShopTimeVanilla"),
    Cooker( 5, "item15", "CakeShopCreamMachineUp", "CakeShopTimeCream"),
    Cooker(13, "716",    "CakeShopPanCanolli",     "CakeShopTimeCanolli", {1, 1, 1}),
    Plates( 2, "item12", "CakeShopDishCakeUp"),
    Plates(14, "item16", "CakeShopDishCanolliUp"),
    Food  ( 1, "item11", "CakeShopVanillaUp"),
    Food  ( 4, "item14", "CakeShopCreamUp"),
    Food  ( 6, "item19", "CakeShopStrawBerryUp"),
    Food  ( 7, "item21", "CakeShopChocolateFlakeUp"),
    Food  ( 8, "item23", "CakeShopBlueBurryUp"),
    Food  ( 9, "item20", "CakeShopPinkUp"),
    Food  (10, "item18", "CakeShopChocolateIcingUp"),
    Food  (11, "item22", "CakeShopWhiteUp"),
    Food  (12, "item17", "CakeShopCanolliUp"),
};

// Rows are grouped by kind, and product 12 is absent, so a row's position doesn't give its product
// number.
constexpr KitchenItem kMexican[] = {
    Cooker( 1, "item37",  "MexicanPanBurrito",        "MexicanTimeBurrito"),
    Cooker( 2, "item1",   "MexicanPanTaco",           "MexicanTimeTaco"),
    Cooker(14, "item100", "MexicanSodaMachineUp",     "MexicanTimeSoda"),
    Cooker(15, "item49",  "MexicanGuacamolMachineUp", "MexicanTimeMachineGuacamol"),
    Plates( 3, "item38",  "MexicanDishBurrito"),
    Plates( 4, "item44",  "MexicanDishTaco"),
    Food  ( 5, "item26",  "MexicanRiceUp"),
    Food  ( 6, "item45",  "MexicanTacoUp"),
    Food  ( 7, "item52",  "MexicanCheeseUp"),
    Food  ( 8, "item40",  "MexicanMeatBurritoUp"),
    Food  ( 9, "item50",  "MexicanSaladUp"),
    Food  (10, "item48",  "MexicanGuacamolUp"),
    Food  (11, "item46",  "MexicanMeatTacoUp"),
    Food  (13, "item101", "MexicanSodaUp"),
    Food  (16, "item51",  "MexicanTomatoUp"),
    Food  (17, "item39",  "MexicanBurritoUp"),
};

// DonutPanDonut gets its second place at rank 2 and none at rank 3, though its levels still run 1,
// 2, 3.
constexpr KitchenItem kDonut[] = {
    Cooker( 1, "item53", "DonutPanDonut",       "DonutTimeDonut", {1, 2, 2}),
    Cooker( 7, "item61", "DonutHoleMachineUp",  "DonutTimeHole"),
    Cooker(11, "item63", "DonutCoffeMachineUp", "DonutTimeCoffe"),
    Plates( 2, "item54", "DonutDishDonut",      kFromTwo, kFromTwo),
    Food  ( 3, "item55", "DonutVanillaUp"),
    Food  ( 4, "item56", "DonutChocolateUp"),
    Food  ( 5, "item57", "DonutSugarUp"),
    Food  ( 6, "item58", "DonutChocolateIcingUp"),
    Food  ( 8, "item62", "DonutHoleUp"),
    Food  ( 9, "item59", "DonutSwirlUp"),
    Food  (10, "item60", "DonutJellyUp"),
    Food  (12, "item64", "DonutCoffeUp"),
};

// SubwayPan and SubwayDish start with two places but at level 1, unlike Pan1, whose level starts
// at 2 as well. The 7 keeps keys such as TimeSoda7 apart from the burger kitchen's TimeSoda.
constexpr KitchenItem kDeli[] = {
    Cooker( 1, "973",    "SubwayPan",      "TimeBun7", kFromTwo),
    Cooker( 2, "972",    "DonutPan7",      "TimeDonut7"),
    Cooker( 9, "974",    "MachineSoda7Up", "TimeSoda7"),
    Cooker(10, "975",    "MachineSoup7Up", "TimeSoup7"),
    Plates( 3, "item66", "SubwayDish",     kFromTwo),
    Plates( 4, "item70", "DishDonut7"),
    Food  ( 5, "item67", "Bun7Up"),
    Food  ( 6, "969",    "Donut7Up"),
    Food  ( 7, "967",    "Meat7Up"),
    Food  ( 8, "971",    "Soda7Up"),
    Food  (11, "965",    "Salad7Up"),
    Food  (12, "966",    "Cheese7Up"),
    Food  (13, "968",    "Tomato7Up"),
    Food  (14, "970",    "Soup7Up"),
};

// DishSushiUp skips 3 in both places and levels. Bought counts a stored 4 as 4 - 1 + 1 = 4 and
// cuts that to rank 3.
constexpr KitchenItem kSushi[] = {
    Cooker( 1, "627",    "PanSushiUp",   "TimeRice"),
    Cooker(10, "item29", "PanSoupUp",    "TimeSoup"),
    Cooker(13, "724",    "TeaMachineUp", "TimeTea"),
    Plates( 2, "item25", "DishSushiUp",  {1, 2, 4}, {1, 2, 4}),
    Food  ( 3, "item26", "RiceUp"),
    Food  ( 4, "item32", "SeaweedUp"),
    Food  ( 5, "item27", "TunaUp"),
    Food  ( 6, "item28", "SalmonUp"),
    Food  ( 7, "item31", "AvocadoUp"),
    Food  ( 8, "item35", "WasabiUp"),
    Food  ( 9, kNotSold, "GingerUp"),
    Food  (11, "632",    "SoupUp"),
    Food  (12, "item30", "OnionUp"),
    Food  (14, "723",    "TeaUp"),
};

// Product numbers hold only within a kitchen: 2 is an ingredient here, but a dish in the burger
// kitchen.
constexpr KitchenItem kPizza[] = {
    Cooker( 1, "929",    "OvenPizza",        "TimePizzaMachine"),
    Cooker( 9, "939",    "MSodaPizzaUp",     "TimeSodaPizza"),
    Cooker(10, "940",    "ChickenMachineUp", "TimeChicken"),
    Plates( 3, "item90", "DishPizza"),
    Food  ( 2, "item84", "BunPizzaUp"),
    Food  ( 4, "935",    "MushroomsUp"),
    Food  ( 5, "933",    "PeppersUp"),
    Food  ( 6, "item80", "MozarellaUp"),
    Food  ( 7, "931",    "SauceUp"),
    Food  ( 8, "938",    "SodaPizzaUp"),
    Food  (11, "937",    "ChickenUp"),
    Food  (12, "934",    "PepperoniUp"),
};

// The digits matter: without its 2, Lettuce2Up would share the burger kitchen's preference, and
// SoupUp2 the sushi kitchen's.
constexpr KitchenItem kSeafood[] = {
    Cooker( 1, "881",     "FishPan",       "TimeFish"),
    Cooker( 2, "item95",  "ShrimpPan",     "TimeShrimp"),
    Cooker( 9, "item100", "CokeMachineUp", "TimeMachinCoke"),
    Cooker(10, "item103", "SoupMachineUp", "TimeSoup2"),
    Plates( 3, "item92",  "FishPlate"),
    Plates( 4, "item96",  "ShrimpPlate"),
    Food  ( 5, "674",     "FishUp"),
    Food  ( 6, "883",     "ShrimpUp"),
    Food  ( 7, "item94",  "MazineUp"),
    Food  ( 8, "item101", "Soda3Up"),
    Food  (11, "item98",  "SaladsUp"),
    Food  (12, "item99",  "LemondUp"),
    Food  (13, "670",     "Lettuce2Up"),
    Food  (14, "item104", "SoupUp2"),
};

constexpr KitchenItem kIceCream[] = {
    Cooker( 1, "item107", "IceCreamPanWaffle",     "IceCreamTimeWaffle"),
    Cooker( 7, "item108", "IceCreamPanCookie",     "IceCreamTimeCookie"),
    Cooker(13, "item118", "IceCreamBeerMachineUp", "IceCreamTimeBeer"),
    Plates( 6, "item105", "IceCreamDishWaffle"),
    Plates( 8, "item106", "IceCreamDishCookie"),
    Food  ( 2, "item111", "IceCreamWaffleUp"),
    Food  ( 3, "item116", "IceCreamSauceUp"),
    Food  ( 4, "item117", "IceCreamCherryUp"),
    Food  ( 5, "item112", "IceCreamCreamWaffleUp"),
    Food  ( 9, "item109", "IceCreamCookieUp"),
    Food  (10, "item113", "IceCreamCreamCookieUp"),
    Food  (11, "item115", "IceCreamChocolateUp"),
    Food  (12, "item114", "IceCreamSprinkesUp"),
    Food  (14, "item119", "IceCreamBeerUp"),
};
// clang-format on
}  // namespace

// A level that was never stored reads as the first of the item's own levels, so it counts as rank
// 1 whether they begin at 1 or 2.
int KitchenItem::Level() const { return Preferences::GetInt(key, levels.front()); }

// Counts from the first level: with 2, 3, 4 a stored 3 gives 3 - 2 + 1 = 2. The clamp keeps
// numbers outside the levels within 1 to 3.
int KitchenItem::Bought() const { return std::clamp(Level() - levels.front() + 1, 1, kBest); }

// Endless levels count everything as rank 3, while the stored level stays as it is.
int KitchenItem::Rank() const { return GameSetting.isEndlessLv ? kBest : Bought(); }

// The span points into tables that last as long as the program, so callers may keep it.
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
    // An id without a case gets an empty span, so a loop over it does nothing.
    return {};
}

/*
 * Builds the lists of keys whose order a saved game relies on. Upgrades and cooking times are
 * written out by hand, while trophies, decoration and endless play come from patterns that
 * PreferenceKeys::Family expands. Each list is a static local: the first call builds it, and later
 * calls return the same one. Whatever changes the order of a list, here or in the tables it is
 * built from, gives saved values to the wrong keys.
 */
#include "core/storage/KeyUpgrade.h"

#include <algorithm>
#include <functional>

#include "core/rules/DecorationSpots.h"
#include "core/rules/Restaurants.h"
#include "core/storage/PreferenceKeys.h"

namespace {
using Keys = KeyUpgrade::Keys;

void Append(Keys& keys, const Keys& more) { keys.insert(keys.end(), more.begin(), more.end()); }

// The keys follow the order of the patterns, and within a pattern the order that Family gives.
Keys Together(std::initializer_list<std::string_view> patterns) {
    Keys keys;
    for (const std::string_view pattern : patterns) Append(keys, PreferenceKeys::Family(pattern));
    return keys;
}

// For spots X and Y the order is: the family of X, the family of Y, the decoration level, the
// claim, UseX, UseY. The keys in use are gathered apart because they come after everything bought.
Keys DecorationKeys(const Restaurant& restaurant) {
    const std::string decorate = DecorationKey(restaurant);
    Keys bought;
    Keys inUse;
    for (const std::string_view spot : DecorationSpots(restaurant)) {
        // An empty name takes no place in the list. Giving such a spot a name later would move all
        // keys behind it.
        if (spot.empty()) continue;
        Append(bought, PreferenceKeys::Family(decorate + std::string(spot) + "{3}"));
        inUse.push_back(decorate + "Use" + std::string(spot));
    }
    bought.push_back(DecorationLevelKey(restaurant));
    bought.push_back("KEY_CLAIM_" + std::string(restaurant.capitals));
    Append(bought, inUse);
    return bought;
}

// Tells a restaurant by the capitals at the end of the key. Later means from the place of
// ICE_CREAM in the Restaurants table to its end, so the table must keep the order of the enum.
bool IsOfLaterRestaurant(const std::string& key) {
    return std::any_of(Restaurants.begin() + GameSupport::ICE_CREAM, Restaurants.end(),
                       [&key](const Restaurant& one) { return key.ends_with(one.capitals); });
}
}  // namespace

// Copies of the progress tell the keys of these lists by their places, so a new key comes last.

const Keys& KeyUpgrade::ListAllKeyUprade() {
    // clang-format off
    static const Keys keys = {
        "Pan1", "Disk1", "BurgerUp", "MeatUp", "TomatoUp", "BaconUp", "CokeUp", "SodaUp", "CheeseUp",
        "LettuceUp",
        "CakeShopPanVanillaUp", "CakeShopPanCanolli", "CakeShopDishCakeUp", "CakeShopDishCanolliUp",
        "CakeShopStrawBerryUp", "CakeShopChocolateFlakeUp", "CakeShopBlueBurryUp", "CakeShopPinkUp",
        "CakeShopChocolateIcingUp", "CakeShopWhiteUp", "CakeShopCreamUp", "CakeShopCreamMachineUp",
        "CakeShopCanolliUp", "CakeShopVanillaUp",
        "RiceUp", "SeaweedUp", "AvocadoUp", "TunaUp", "SalmonUp", "GingerUp", "WasabiUp", "OnionUp",
        "TeaUp", "TeaMachineUp", "PanSushiUp", "DishSushiUp", "PanSoupUp", "SoupUp",
        "MexicanBurritoUp", "MexicanTacoUp", "MexicanSaladUp", "MexicanCheeseUp", "MexicanTomatoUp",
        "MexicanMeatTacoUp", "MexicanMeatBurritoUp", "MexicanRiceUp", "MexicanSodaUp", "MexicanGuacamolUp",
        "MexicanSodaMachineUp", "MexicanGuacamolMachineUp", "MexicanPanBurrito", "MexicanPanTaco",
        "MexicanDishTaco", "MexicanDishBurrito",
        "DonutPanDonut", "DonutDishDonut", "DonutVanillaUp", "DonutChocolateUp", "DonutChocolateIcingUp",
        "DonutSugarUp", "DonutJellyUp", "DonutSwirlUp", "DonutHoleUp", "DonutHoleMachineUp", "DonutCoffeUp",
        "DonutCoffeMachineUp",
        "DonutPan7", "DishDonut7", "SubwayPan", "SubwayDish", "Donut7Up", "Bun7Up", "Soda7Up",
        "MachineSoda7Up", "Salad7Up", "Meat7Up", "Cheese7Up", "Tomato7Up", "Soup7Up", "MachineSoup7Up",
        "OvenPizza", "DishPizza", "PeppersUp", "ChickenUp", "ChickenMachineUp", "BunPizzaUp", "PepperoniUp",
        "MozarellaUp", "SauceUp", "SodaPizzaUp", "MushroomsUp", "MSodaPizzaUp",
        "FishPan", "ShrimpPan", "FishPlate", "ShrimpPlate", "FishUp", "ShrimpUp", "MazineUp", "Soda3Up",
        "CokeMachineUp", "SoupMachineUp", "SaladsUp", "LemondUp", "Lettuce2Up", "SoupUp2",
        "IceCreamWaffleUp", "IceCreamCreamWaffleUp", "IceCreamCherryUp", "IceCreamSauceUp",
        "IceCreamCookieUp", "IceCreamCreamCookieUp", "IceCreamChocolateUp", "IceCreamSprinkesUp",
        "IceCreamBeerUp", "IceCreamBeerMachineUp", "IceCreamPanWaffle", "IceCreamPanCookie",
        "IceCreamDishWaffle", "IceCreamDishCookie",
    };
    // clang-format on
    return keys;
}

// A key's place is its identity here: if TimeMeat were removed, the value saved first would go to
// TimeSoda, and each one after it to the wrong key as well.
const Keys& KeyUpgrade::ListKeyTime() {
    // clang-format off
    static const Keys keys = {
        "TimeMeat", "TimeSoda",
        "CakeShopTimeCream", "CakeShopTimeVanilla", "CakeShopTimeCanolli",
        "TimeRice", "TimeSoup", "TimeTea",
        "MexicanTimeBurrito", "MexicanTimeTaco", "MexicanTimeMachineGuacamol", "MexicanTimeSoda",
        "TimeDonut", "TimeCream", "TimeMachineCoffe",
        "TimeSoda7", "TimeBun7", "TimeDonut7", "TimeSoup7",
        "TimePizzaMachine", "TimeChicken", "TimeSodaPizza",
        "TimeFish", "TimeShrimp", "TimeMachinCoke", "TimeSoup2",
    };
    // clang-format on
    return keys;
}

const Keys& KeyUpgrade::ListKeyAchievement() {
    // The order is that in which Family fills in the trophies, so it changes with them. The same
    // goes for the scores below.
    static const Keys keys = PreferenceKeys::Family("LevelDoneType{Trophy}");
    return keys;
}

const Keys& KeyUpgrade::ListKeyAchievementScore() {
    static const Keys keys = PreferenceKeys::Family("ScoreType{Trophy}");
    return keys;
}

const Keys& KeyUpgrade::ListKeyDecorate() {
    static const Keys keys = [] {
        using namespace GameSupport;
        // The order is spelled out here instead of being taken from the Restaurants table, so that
        // rearranging the table doesn't move the decoration of whole restaurants. A new one
        // belongs at the end.
        constexpr std::array kAll = {BURGER, CAKE_SHOP, MEXICAN, SUSHI, DONUT, DELI, PIZZA, SEAFOOD, ICE_CREAM};
        // A restaurant added to the table stops the build until it is named above. Only the counts
        // are compared, so each name must stand there once.
        static_assert(kAll.size() == Restaurants.size(), "a restaurant's decoration would be lost with each copy");
        Keys all;
        for (const RESTAURANT_NAME name : kAll) Append(all, DecorationKeys(RestaurantOf(name)));
        return all;
    }();
    return keys;
}

// Patterns with {RESTAURANT} give a key for each restaurant, so a new restaurant would put keys
// into the middle of the list. The partition below prevents that for ICE_CREAM.
const Keys& KeyUpgrade::ListKeyEndless() {
    static const Keys keys = [] {
        Keys all =
            Together({"NUM_TICKET_ENDLESS", "KEY_OPEN_ENDLESS", "OPEN_ENDLESS_{RESTAURANT}", "BEST_SCORE_{RESTAURANT}",
                      "COIN_EARN_ENDLESS", "KEY_LEVEL_ENDLESS", "KEY_INDEX_RESTAURANT"});
        // Moves the keys of later restaurants behind all others. It must be the stable kind, which
        // keeps the order within both groups: OPEN old, OPEN later, BEST old, BEST later becomes
        // OPEN old, BEST old, OPEN later, BEST later. So the older keys stand where they would
        // without the later restaurant.
        std::stable_partition(all.begin(), all.end(), std::not_fn(IsOfLaterRestaurant));
        return all;
    }();
    return keys;
}

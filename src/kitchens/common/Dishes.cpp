/*
 * Holds the menus of the restaurants as constant tables, and finds the table of a restaurant. A
 * Kind carries what its dishes have in common, and calling it with a code and the added
 * ingredients makes one Dish. The dishes keep the addresses of prices in the kitchens' state, not
 * the prices, so the tables never change while Price follows what the player has upgraded.
 */
#include "kitchens/common/Dishes.h"

#include "core/state/GameSetting.h"
#include "core/state/KitchenStores.h"
#include "events/AchievementControl.h"
#include "events/DailyTaskControl.h"

namespace {
// These are references to global state, whose addresses are known at compile time. That is what
// lets the tables below be constexpr, though the prices behind them change.
constexpr KitchenState& Game = GameSetting;
constexpr CakeShopKitchen& Cake = CakeShopData;
constexpr MexicanKitchen& Mexican = MexicanData;
constexpr DonutKitchen& Donut = DonutData;
constexpr CreamKitchen& Cream = CreamData;
using Achievement = AchievementControl;

// A Kind has room for one function, and a lobster counts in two places, so both calls are wrapped
// in one.
void CountLobster() {
    DailyTaskControl::DailyGoalServeShrimps();
    Achievement::AchievementServeLobster();
}

// Makes the tables readable where a bare true or false would say nothing. It is set by hand for
// each dish and doesn't follow from the number of ingredients.
enum Topping : bool { Plain, Topped };

// What all dishes of a kind begin with. Each is then named by its code and what is added.
struct Kind {
    // Up to two prices that each dish of the kind includes. An unused one stays null, and Price
    // passes over it.
    std::array<const int*, 2> base{};
    // Null for a kind that no achievement counts, so whoever calls it through a Dish has to check
    // first.
    void (*countServed)() = nullptr;

    // Takes as many added prices as a dish needs. Two of the seven slots belong to the base, so
    // five are left, and a sixth added price wouldn't compile.
    template <class... Prices>
    constexpr Dish operator()(int code, Topping topping, const Prices*... added) const {
        // Slots that aren't named become null. Burger(4, …) gives the prices of burger, meat,
        // cheese and bacon, then three nulls.
        return {code, topping == Topped, {base[0], base[1], added...}, countServed};
    }
};

// clang-format off
constexpr Kind Side;
constexpr Kind Burger   = {{&Game.PriceBurger, &Game.PriceMeat}, Achievement::AchievementServeBurgers};
constexpr Kind Sponge   = {{&Cake.PriceVanilla}, Achievement::AchievementServeCakes};
constexpr Kind Burrito  = {{&Mexican.PriceBurrito, &Mexican.PriceMeatBurrito}, Achievement::AchievementServeQuesadillas};
constexpr Kind Taco     = {{&Mexican.PriceTaco, &Mexican.PriceMeatTaco}, Achievement::AchievementServeTaco};
constexpr Kind Vanilla  = {{&Donut.PriceVanilla}, Achievement::AchievementServeDonut};
// Both doughs count for the same achievement and differ only in their base price.
constexpr Kind Dark     = {{&Donut.PriceChocolate}, Achievement::AchievementServeDonut};
constexpr Kind Sandwich = {{&Game.PriceBun7, &Game.PriceMeat7}, Achievement::AchievementServeSandwich};
constexpr Kind Roll     = {{&Game.PriceRice}, Achievement::AchievementServeRolls};
constexpr Kind Pizza    = {{&Game.PriceBunPizza}, Achievement::AchievementServePizza};
constexpr Kind Fish     = {{&Game.PriceFish}, Achievement::AchievementServeFish};
constexpr Kind Lobster  = {{&Game.PriceShrimp}, CountLobster};
constexpr Kind Waffle   = {{&Cream.PriceWaffle, &Cream.PriceCreamWaffle}, Achievement::AchievementServeSudaes};
// Has two base prices like the waffle, but no function that counts it.
constexpr Kind Cookie   = {{&Cream.PriceCookie, &Cream.PriceCreamCookie}};

// The first burger adds nothing, so it costs its base alone: burger and meat.
constexpr Dish kBurger[] = {
    Burger(1, Plain),
    Burger(2, Topped, &Game.PriceChesse),
    Burger(3, Topped, &Game.PriceLettuce),
    Burger(4, Topped, &Game.PriceChesse, &Game.PriceBacon),
    Burger(5, Topped, &Game.PriceLettuce, &Game.PriceTomato),
    Side(8, Plain, &Game.PriceSoda),
};

// Codes 1 to 9 have an icing and something on top of it. Codes 10 to 12 have the icing only and
// count as plain.
constexpr Dish kCakeShop[] = {
    Sponge(1, Topped, &Cake.PricePink, &Cake.PriceStrawBerry),
    Sponge(2, Topped, &Cake.PricePink, &Cake.PriceChocolateFlake),
    Sponge(3, Topped, &Cake.PriceChocolateIcing, &Cake.PriceStrawBerry),
    Sponge(4, Topped, &Cake.PriceChocolateIcing, &Cake.PriceStrawBerry),
    Sponge(5, Topped, &Cake.PriceWhite, &Cake.PriceStrawBerry),
    Sponge(6, Topped, &Cake.PriceWhite, &Cake.PriceChocolateFlake),
    Sponge(7, Topped, &Cake.PricePink, &Cake.PriceBlueBurry),
    Sponge(8, Topped, &Cake.PriceChocolateIcing, &Cake.PriceBlueBurry),
    Sponge(9, Topped, &Cake.PriceWhite, &Cake.PriceBlueBurry),
    Sponge(10, Plain, &Cake.PricePink),
    Sponge(11, Plain, &Cake.PriceChocolateIcing),
    Sponge(12, Plain, &Cake.PriceWhite),
    Side(13, Plain, &Cake.PriceCanolli),
    Side(14, Plain, &Cake.PriceCream),
};

// The codes jump from 9 to 12, so a dish has to be looked up by its code and never by its place in
// the table. Salad alone leaves a taco plain, while tomato alone makes it topped.
constexpr Dish kMexican[] = {
    Burrito(1, Plain),
    Burrito(2, Topped, &Mexican.PriceRice),
    Taco(3, Plain),
    Taco(4, Plain, &Mexican.PriceSalad),
    Taco(5, Topped, &Mexican.PriceTomato),
    Taco(6, Topped, &Mexican.PriceSalad, &Mexican.PriceCheese),
    Taco(7, Topped, &Mexican.PriceTomato, &Mexican.PriceCheese),
    Taco(8, Topped, &Mexican.PriceSalad, &Mexican.PriceTomato),
    Taco(9, Topped, &Mexican.PriceSalad, &Mexican.PriceTomato, &Mexican.PriceCheese),
    Side(12, Plain, &Mexican.PriceSoda),
    Side(13, Plain, &Mexican.PriceGuacamol),
};

// Codes 6 to 10 repeat the additions of 1 to 5 in the same order on the dark dough, so a change to
// one half usually concerns the other.
constexpr Dish kDonut[] = {
    Vanilla(1, Plain),
    Vanilla(2, Topped, &Donut.PriceChocolateIcing),
    Vanilla(3, Topped, &Donut.PriceChocolateIcing, &Donut.PriceSwirl),
    Vanilla(4, Topped, &Donut.PriceSugar),
    Vanilla(5, Topped, &Donut.PriceSugar, &Donut.PriceJelly),
    Dark(6, Plain),
    Dark(7, Topped, &Donut.PriceChocolateIcing),
    Dark(8, Topped, &Donut.PriceChocolateIcing, &Donut.PriceSwirl),
    Dark(9, Topped, &Donut.PriceSugar),
    Dark(10, Topped, &Donut.PriceSugar, &Donut.PriceJelly),
    Side(11, Plain, &Donut.PriceHole),
    Side(12, Plain, &Donut.PriceCoffe),
};

// Salad alone leaves a sandwich plain, but salad with tomato counts as topped.
constexpr Dish kDeli[] = {
    Sandwich(1, Plain),
    Sandwich(2, Plain, &Game.PriceSalad7),
    Sandwich(3, Topped, &Game.PriceCheese7),
    Sandwich(4, Topped, &Game.PriceCheese7, &Game.PriceSalad7),
    Sandwich(5, Topped, &Game.PriceCheese7, &Game.PriceTomato7),
    Sandwich(6, Topped, &Game.PriceSalad7, &Game.PriceTomato7),
    Sandwich(7, Topped, &Game.PriceCheese7, &Game.PriceSalad7, &Game.PriceTomato7),
    Side(8, Plain, &Game.PriceDonut7),
    Side(9, Plain, &Game.PriceSoda7),
    Side(10, Plain, &Game.PriceSoup7),
};

// Codes 9 to 16 are the rolls 1 to 8 with wasabi, so a roll and its wasabi twin are 8 apart: 3 is
// salmon, and 11 is salmon with wasabi. Among the rolls, wasabi alone decides about the topping.
// The soup, code 33, becomes topped with onion, code 34.
constexpr Dish kSushi[] = {
    Roll(1, Plain, &Game.PriceTuna),
    Roll(2, Plain, &Game.PriceTuna, &Game.PriceSeaWeed),
    Roll(3, Plain, &Game.PriceSalmon),
    Roll(4, Plain, &Game.PriceSalmon, &Game.PriceSeaWeed),
    Roll(5, Plain, &Game.PriceAvocado),
    Roll(6, Plain, &Game.PriceAvocado, &Game.PriceSeaWeed),
    Roll(7, Plain, &Game.PriceTuna, &Game.PriceAvocado),
    Roll(8, Plain, &Game.PriceTuna, &Game.PriceAvocado, &Game.PriceSeaWeed),
    Roll(9, Topped, &Game.PriceTuna, &Game.PriceWasabi),
    Roll(10, Topped, &Game.PriceTuna, &Game.PriceSeaWeed, &Game.PriceWasabi),
    Roll(11, Topped, &Game.PriceSalmon, &Game.PriceWasabi),
    Roll(12, Topped, &Game.PriceSalmon, &Game.PriceSeaWeed, &Game.PriceWasabi),
    Roll(13, Topped, &Game.PriceAvocado, &Game.PriceWasabi),
    Roll(14, Topped, &Game.PriceAvocado, &Game.PriceSeaWeed, &Game.PriceWasabi),
    Roll(15, Topped, &Game.PriceTuna, &Game.PriceAvocado, &Game.PriceWasabi),
    Roll(16, Topped, &Game.PriceTuna, &Game.PriceAvocado, &Game.PriceSeaWeed, &Game.PriceWasabi),
    Side(33, Plain, &Game.PriceSoup),
    Side(34, Topped, &Game.PriceSoup, &Game.PriceOnion),
    Side(35, Plain, &Game.PriceTea),
};

// Pepperoni doesn't count as a topping: code 9 is plain with three additions, while code 2 is
// topped with mozzarella alone. Code 12 adds five prices and so fills the last slot of a dish.
constexpr Dish kPizza[] = {
    Pizza(1, Plain, &Game.PriceSauce),
    Pizza(2, Topped, &Game.PriceMozarella),
    Pizza(3, Topped, &Game.PriceSauce, &Game.PriceMozarella),
    Pizza(4, Topped, &Game.PriceSauce, &Game.PricePeppers),
    Pizza(5, Topped, &Game.PriceMozarella, &Game.PricePeppers),
    Pizza(6, Topped, &Game.PriceSauce, &Game.PriceMushrooms),
    Pizza(7, Topped, &Game.PriceSauce, &Game.PriceMozarella, &Game.PriceMushrooms),
    Pizza(8, Topped, &Game.PriceSauce, &Game.PriceMozarella, &Game.PriceMushrooms, &Game.PricePeppers),
    Pizza(9, Plain, &Game.PriceSauce, &Game.PriceMozarella, &Game.PricePepperoni),
    Pizza(10, Topped, &Game.PriceSauce, &Game.PriceMozarella, &Game.PricePepperoni, &Game.PricePeppers),
    Pizza(11, Topped, &Game.PriceSauce, &Game.PriceMozarella, &Game.PricePepperoni, &Game.PriceMushrooms),
    Pizza(12, Topped, &Game.PriceSauce, &Game.PriceMozarella, &Game.PricePepperoni, &Game.PriceMushrooms, &Game.PricePeppers),
    Side(13, Plain, &Game.PriceSodaPizza),
    Side(14, Plain, &Game.PriceChicken),
};

// Two kinds share this table, each with its own count: codes 1 to 4 are fish, 5 to 8 lobster.
constexpr Dish kSeafood[] = {
    Fish(1, Plain),
    Fish(2, Topped, &Game.PriceMazine),
    Fish(3, Topped, &Game.PriceLemond),
    Fish(4, Topped, &Game.PriceLemond, &Game.PriceMazine),
    Lobster(5, Plain),
    Lobster(6, Topped, &Game.PriceSalads),
    Lobster(7, Topped, &Game.PriceLettuce2),
    Lobster(8, Topped, &Game.PriceLettuce2, &Game.PriceSalads),
    Side(9, Plain, &Game.PriceCoke),
    Side(10, Plain, &Game.PriceSoup2),
};

// Waffles and cookies start from two prices each, so code 1 already costs the waffle and its
// cream.
constexpr Dish kIceCream[] = {
    Waffle(1, Plain),
    Waffle(2, Topped, &Cream.PriceSauce),
    Waffle(3, Topped, &Cream.PriceSauce, &Cream.PriceCherry),
    Cookie(4, Plain),
    Cookie(5, Topped, &Cream.PriceChocolate),
    Cookie(6, Topped, &Cream.PriceSprinkes),
    Side(7, Plain, &Cream.PriceBeer),
};
// clang-format on
}  // namespace

// Adds up the prices as they are at this moment. A sum that was kept would be out of date after an
// upgrade.
int Dish::Price() const {
    int sum = 0;
    // A null doesn't end the list, since the base may be empty before the added prices: a soda
    // from Side has nulls in slots 0 and 1 and its price in slot 2.
    for (const int* price : prices)
        if (price) sum += *price;
    return sum;
}

// The span looks into a table that lives as long as the program, so a caller may keep it. A new
// restaurant needs both a table and a case here.
std::span<const Dish> DishesOf(const Restaurant& restaurant) {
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
    // A restaurant without a table serves nothing, and a loop over its dishes simply doesn't run.
    return {};
}

// The nine restaurants, a row each with all the numbers and names under which the game knows them.
#pragma once

#include <array>
#include <span>
#include <string_view>

namespace GameSupport {
// In the order in which the player comes to the restaurants.
enum RESTAURANT_NAME { BURGER = 1, CAKE_SHOP, MEXICAN, DONUT, DELI, SUSHI, PIZZA, SEAFOOD, ICE_CREAM };
}  // namespace GameSupport

struct Restaurant {
    GameSupport::RESTAURANT_NAME id;
    int firstLevel;
    int lastLevel;
    std::string_view name;  // the key of its name in the language tables

    int shop;  // its number in keys, daily goals, gifts and statistics

    std::string_view levels;      // ending of the database's tables GamePlay…, Menu… and Upgrade…
    std::string_view decoration;  // Decorate…
    std::string_view word;        // in decoration keys, EndlessGameplay… and EndlessReward…
    std::string_view capitals;    // in OPEN_ENDLESS_…, BEST_SCORE_… and KEY_CLAIM_…
    std::string_view analytics;  // the ending of its event "played": agreed names, which often are another restaurant's
    int cookingTime;             // seconds, where no other time is stored

    std::string_view firstDay;  // the key that is stored once the restaurant's first lesson is done
    bool beginsWithLesson;      // the first lesson comes before the first evening's goal is shown
    std::string_view music;
    std::string_view place;  // its folders of code and pictures, and its scenes: "kitchen/deli"

    constexpr int KitchenScene() const { return 2 * id + 1; }
    constexpr int UpgradeScene() const { return 2 * id + 2; }
    constexpr int Endless() const { return id - 1; }  // its place in the endless mode's lists
    constexpr int CountLevels() const { return lastLevel - firstLevel + 1; }
    constexpr bool Has(int level) const { return firstLevel <= level && level <= lastLevel; }
};

// clang-format off
inline constexpr std::array<Restaurant, 9> Restaurants = {{
    {GameSupport::BURGER,      1,  15, "burger-diner",      1, "Burger",   "Burger",   "Burger",  "BURGER",  "burger",    4, "TutorialDay1",           true,  "music/soundBurger",   "burger"},
    {GameSupport::CAKE_SHOP,  16,  40, "cake-shop",         2, "CakeShop", "Cake",     "Cake",    "CAKE",    "cake",      7, "CakeShopChocolateIcing", false, "music/CakeshopMusic", "cakeshop"},
    {GameSupport::MEXICAN,    41,  70, "taqueria",          4, "Mexican",  "Mexican",  "Mexican", "MEXICAN", "sushi",     7, "TutorialRes2Day1",       false, "music/MexicanMusic",  "mexican"},
    {GameSupport::DONUT,      71, 100, "donut-cafe",        5, "Donut",    "Donut",    "Donut",   "DONUT",   "mexican",   7, "TutorialDay1Res3",       true,  "music/DonutMusic",    "donut"},
    {GameSupport::DELI,      101, 130, "corner-deli",       6, "Subway",   "Subway",   "Subway",  "SUBWAY",  "donut",     5, "TutorialSubwayDay1",     true,  "music/SunbwayMusic",  "deli"},
    {GameSupport::SUSHI,     131, 160, "sushi-bar",         3, "Sushi",    "Sushi",    "Sushi",   "SUSHI",   "deli",      7, "TutorialDay1Res4",       true,  "music/SushiMusic",    "sushi"},
    {GameSupport::PIZZA,     161, 190, "pizzeria",          7, "Pizza",    "Pizza",    "Pizza",   "PIZZA",   "pizza",     5, "TutorialPizzaDay1",      true,  "music/PizzaMusic",    "pizza"},
    {GameSupport::SEAFOOD,   191, 220, "harbour-grill",     8, "Seafood",  "Seafood",  "Seafood", "SEAFOOD", "seafood",   5, "TutorialSeafoodDay1",    true,  "music/SeafoodMusic",  "seafood"},
    {GameSupport::ICE_CREAM, 221, 250, "ice-cream-parlour", 9, "IceCream", "IceCream", "Cream",   "CREAM",   "seafood",   5, "CreamDay1",              false, "music/CreamSound",    "icecream"},
}};
// clang-format on

// Levels before the first belong to the first restaurant, those after the last to the last.
constexpr const Restaurant& RestaurantOfLevel(int level) {
    for (const Restaurant& restaurant : Restaurants)
        if (level <= restaurant.lastLevel) return restaurant;
    return Restaurants.back();
}

constexpr const Restaurant& RestaurantOf(int id) { return Restaurants.at(static_cast<std::size_t>(id - 1)); }

// What a restaurant serves, as the game database has it: its dishes, what they are made of, and the kinds of orders.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "core/rules/Restaurants.h"

// A set of a kitchen's products, a bit for each: what lies on a plate, or what a dish is made of.
using Foods = std::uint32_t;
constexpr Foods Product(int number) { return Foods{1} << number; }  // number: the product's number in the upgrade table
constexpr bool HasAll(Foods foods, Foods wanted) { return (foods & wanted) == wanted; }
inline constexpr Foods kAnyFood = ~Foods{0};

Foods ToppingsIn(const Restaurant& restaurant);

// How far a menu has grown: the level's FoodID1, 2 and 3.
using MenuStep = std::array<int, 3>;

struct Dish {
    int code;     // the number by which a guest asks for the dish
    char course;  // the letter that stands for the dish in an order
    Foods madeOf;
    MenuStep from;  // the kitchen makes the dish once all three have come so far

    bool IsOn(const MenuStep& menu) const;
    bool IsOpen() const;  // the kitchen makes the dish by now. OrderDeck tells whether anybody may order it tonight
    bool IsEverServed() const { return std::ranges::max(from) < kNever; }

    static constexpr int kNever = 99;
};

struct Menu {
    std::vector<Dish> dishes;
    std::vector<std::string> kinds;  // from kind 1 on: "BBS" are two burgers and a soda
    std::string_view evenings;       // the name of the database's table with the restaurant's evenings

    static Menu Read(const Restaurant& restaurant);

    const Dish* Find(int code) const;
    const Dish* MadeOf(Foods foods) const;
    std::vector<int> Open(char course) const;  // the codes of the dishes of this course that are open
    bool HasOpen(int kind) const;              // at least a part of such an order is on the menu
    const Dish* ClosestOpen(const Dish& wanted) const;
    Foods UsedOn(const MenuStep& menu) const;
    Foods OpenFoods() const;    // the ingredients of all open dishes
    Foods NewestFoods() const;  // the foods that the last step of the menu has brought
    struct Evening {
        int level = 0;  // 0: there is no such evening
        int stars = 0;
        std::string mood = {};
        MenuStep before = {}, menu = {};  // how far the menu has grown before that evening, and with it

        bool Brings(const Dish& dish) const { return dish.IsOn(menu) && !dish.IsOn(before); }
    };
    std::vector<Evening> Evenings() const;                 // of the whole street, in the order in which they are played
    std::vector<Evening> EveningsWith(Foods foods) const;  // the evenings that ask for any of these foods
    Evening FirstWith(Foods foods) const;
    Foods NewFoods(const Evening& evening) const { return UsedOn(evening.menu) & ~UsedOn(evening.before); }
};

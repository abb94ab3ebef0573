// A restaurant as the game data knows it: its levels, its menu and what its products are worth.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>

#include <array>
#include <map>
#include <string>
#include <vector>

// The level's three menu numbers, of which each opens more of the kitchen as it grows, and the line of [SecondRound]
// that has come by then.
using MenuNumbers = std::array<int, 4>;

// Three steps of an upgrade, or three star classes: counted from 1.
constexpr int kSteps = 3;

struct Course {
    char letter = 0;
    std::string name;
    int taps = 0;
    std::string station;
};

struct Dish {
    int code = 0;
    char course = 0;
    MenuNumbers from = {};
    std::vector<std::string> madeOf;
    std::string name;

    bool IsOn(const MenuNumbers& menu) const;
};

struct Kitchen;

struct Product {
    int id = 0;
    std::string name;
    std::string gives;
    std::array<int, kSteps> values = {};
    std::array<int, kSteps> places = {};
    int opens = 0;
    double evenings = 0;
    int gems = 0;
    int advice = 0;
    int secondStar = 0;  // the level whose second star brings it; 0: first stars do

    bool IsSold() const { return evenings > 0; }
    bool IsIngredient() const { return gives == "coins"; }
    // The level from which the second or third step is sold.
    int OpensStep(int step, const Kitchen& kitchen) const;
    int Value(int step) const { return values[step - 1]; }
    int Places(int step) const { return places[step - 1]; }
};

struct Kitchen {
    Kitchen(SQLite::Database& database, const std::string& restaurant);

    std::vector<const Dish*> DishesOf(char course, const MenuNumbers& menu) const;
    bool CanServe(const std::string& order, const MenuNumbers& menu) const;
    // "2 2 1, 9 dishes", as the pages in played/ write it. The count tells when an old step has got a new dish.
    std::string TextOf(const MenuNumbers& menu) const;
    const Course& CourseOf(char letter) const;
    const Product& ProductNamed(const std::string& name) const;
    int Levels() const { return last - first + 1; }
    double WayTo(int level) const { return static_cast<double>(level - first) / (last - first); }  // from 0 to 1

    std::string name, title, tables, decoration, endless;
    int first = 0, last = 0;
    double thirdStepPays = 0;                  // evenings after which an ingredient's third step has paid
    double thirdStepBegins = 1;                // times thirdStepPays, for what opens with the first level
    double pricesGrow = 1;                     // how much dearer the tools' second steps get up to the last level
    double cheapestStep = 0, dearestStep = 0;  // what the tools' third steps cost, in evenings
    double decorationCosts = 1;                // times as much as elsewhere
    std::vector<Course> courses;
    std::vector<Dish> dishes;
    std::map<int, std::string> kinds;  // a letter for each course wanted: "BBS"
    std::vector<Product> products;
};

// Columns of Menu…: how often a dish may be ordered, and how many guests bring an order of a kind.
std::string DishColumn(int code);
std::string KindColumn(int kind);

// All nine, in play order.
std::vector<Kitchen> ReadKitchens(SQLite::Database& database);

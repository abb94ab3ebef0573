/*
 * Loads restaurants from the database and answers questions about their menus. ReadKitchens lists
 * them, and the constructor fills one table after another, throwing if the restaurant or its
 * prices have no line. It has to read SecondRound before dishes and products, which take their
 * place in the second round from there. DishesOf, CanServe and TextOf all rest on IsOn, which
 * compares a dish's numbers with an evening's.
 */
#include "Kitchen.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <functional>
#include <sstream>
#include <stdexcept>

namespace {

// "bun, patty, cheese"
std::vector<std::string> PartsOf(const std::string& list) {
    std::vector<std::string> parts;
    std::istringstream text(list);
    // Blanks are skipped before a part but kept after it. An empty list gives no parts.
    for (std::string part; std::getline(text >> std::ws, part, ',');) parts.push_back(part);
    return parts;
}

// SQL can bind values but not names, so the table goes into the text. The order matters: lines of
// SecondRound are counted, and MenuWriter takes the first course for the main one.
SQLite::Statement RowsOf(SQLite::Database& database, const std::string& table, const std::string& restaurant) {
    SQLite::Statement rows(database, fmt::format("SELECT * FROM {} WHERE Restaurant = ? ORDER BY rowid", table));
    rows.bind(1, restaurant);
    return rows;
}

}  // namespace

// Each menu number must reach the dish's own: a dish from {2, 1, 1, 0} is on at {2, 2, 1, 0}, but
// not at {1, 3, 3, 0}, because 1 is less than 2.
bool Dish::IsOn(const MenuNumbers& menu) const { return std::ranges::equal(menu, from, std::greater_equal()); }

// The third step opens a third of the levels later, rounded down, but not after the last level.
// With levels 1 to 40, what opens at 5 has it at 5 + 13 = 18, and what opens at 30 has it at 40
// instead of 43.
int Product::OpensStep(int step, const Kitchen& kitchen) const {
    return step < kSteps ? opens : std::min(opens + kitchen.Levels() / 3, kitchen.last);
}

Kitchen::Kitchen(SQLite::Database& database, const std::string& restaurant) : name(restaurant) {
    SQLite::Statement own = RowsOf(database, "Restaurants", restaurant);
    if (!own.executeStep()) throw std::runtime_error(fmt::format("there is no restaurant called {}", restaurant));
    title = own.getColumn("Title").getString();
    tables = own.getColumn("Tables").getString();
    decoration = own.getColumn("Decoration").getString();
    endless = own.getColumn("Endless").getString();
    first = own.getColumn("First");
    last = own.getColumn("Last");

    SQLite::Statement prices = RowsOf(database, "KitchenPrices", restaurant);
    if (!prices.executeStep()) throw std::runtime_error(fmt::format("KitchenPrices has no line for {}", restaurant));
    thirdStepPays = prices.getColumn("Pays");
    thirdStepBegins = prices.getColumn("Begins");
    pricesGrow = prices.getColumn("Grows");
    cheapestStep = prices.getColumn("Cheapest");
    dearestStep = prices.getColumn("Dearest");
    decorationCosts = prices.getColumn("Decoration");

    for (auto row = RowsOf(database, "Courses", restaurant); row.executeStep();) {
        courses.push_back({row.getColumn("Course").getString().front(), row.getColumn("Name").getString(),
                           row.getColumn("Taps"), row.getColumn("Station").getString()});
    }
    std::map<std::string, int> keptBack;     // dishes, by the line that brings them
    std::map<std::string, int> ingredients;  // the ingredients that come with these dishes, and their level
    // Lines count from 1, so that 0 can stand for a dish of the first round. HousePlans puts such
    // a count into the fourth menu number.
    int line = 0;
    for (auto row = RowsOf(database, "SecondRound", restaurant); row.executeStep();) {
        ++line;
        for (const std::string& dish : PartsOf(row.getColumn("Dishes"))) keptBack[dish] = line;
        // An ingredient named on several lines keeps the first level, whereas a dish named twice
        // goes to the later line.
        for (const std::string& ingredient : PartsOf(row.getColumn("New")))
            ingredients.emplace(ingredient, row.getColumn("Level").getInt());
    }
    for (auto row = RowsOf(database, "Dishes", restaurant); row.executeStep();) {
        const std::string dish = row.getColumn("Dish");
        dishes.push_back({row.getColumn("Code"), row.getColumn("Course").getString().front(),
                          MenuNumbers{row.getColumn("FoodID1"), row.getColumn("FoodID2"), row.getColumn("FoodID3"),
                                      keptBack.contains(dish) ? keptBack.at(dish) : 0},
                          PartsOf(row.getColumn("MadeOf").getString()), dish});
    }
    for (auto row = RowsOf(database, "OrderKinds", restaurant); row.executeStep();) {
        kinds[row.getColumn("Kind")] = row.getColumn("Courses").getString();
    }
    for (auto row = RowsOf(database, "Products", restaurant); row.executeStep();) {
        // A product that SecondRound doesn't name gets 0 from the map as its secondStar.
        products.push_back({row.getColumn("Id"),
                            row.getColumn("Product").getString(),
                            row.getColumn("Gives").getString(),
                            {row.getColumn("V1"), row.getColumn("V2"), row.getColumn("V3")},
                            {row.getColumn("P1"), row.getColumn("P2"), row.getColumn("P3")},
                            row.getColumn("Opens"),
                            row.getColumn("Evenings"),
                            row.getColumn("Gems"),
                            row.getColumn("Advice"),
                            ingredients[row.getColumn("Product")]});
    }
}

// The pointers lead into dishes and hold as long as that list is left unchanged.
std::vector<const Dish*> Kitchen::DishesOf(char course, const MenuNumbers& menu) const {
    std::vector<const Dish*> found;
    for (const Dish& dish : dishes) {
        if (dish.course == course && dish.IsOn(menu)) found.push_back(&dish);
    }
    return found;
}

// An empty order counts as servable; a letter without a dish on the menu makes the answer false.
bool Kitchen::CanServe(const std::string& order, const MenuNumbers& menu) const {
    return std::all_of(order.begin(), order.end(), [&](char course) { return !DishesOf(course, menu).empty(); });
}

std::string Kitchen::TextOf(const MenuNumbers& menu) const {
    const auto count = std::ranges::count_if(dishes, [&menu](const Dish& dish) { return dish.IsOn(menu); });
    // In the first round the fourth number is left out: {2, 2, 1, 0} starts with "2 2 1", but {3,
    // 3, 3, 2} with "3 3 3 2".
    const bool isFirstRound = menu.back() == 0;
    return fmt::format("{}, {} dish{}", fmt::join(menu.begin(), menu.end() - (isFirstRound ? 1 : 0), " "), count,
                       count == 1 ? "" : "es");
}

const Course& Kitchen::CourseOf(char letter) const {
    for (const Course& course : courses) {
        if (course.letter == letter) return course;
    }
    throw std::runtime_error(fmt::format("{}: no course is called {}", name, letter));
}

const Product& Kitchen::ProductNamed(const std::string& product) const {
    for (const Product& one : products) {
        if (one.name == product) return one;
    }
    throw std::runtime_error(fmt::format("{}: no product is called \"{}\"", name, product));
}

std::string DishColumn(int code) { return fmt::format("Dish{}", code); }
std::string KindColumn(int kind) { return fmt::format("Kind{}", kind); }

std::vector<Kitchen> ReadKitchens(SQLite::Database& database) {
    std::vector<Kitchen> kitchens;
    for (SQLite::Statement row(database, "SELECT Restaurant FROM Restaurants ORDER BY Id"); row.executeStep();) {
        kitchens.emplace_back(database, row.getColumn(0).getString());
    }
    return kitchens;
}

/*
 * Writes levels of a game database as text: one level in full, or a restaurant's levels as a list.
 * Both take the goal types and the kitchen first, then fetch two rows for each level, one from the
 * restaurant's GamePlay table and one from its Menu table, found by level and class. The helpers
 * turn these rows into words. Whatever isn't found ends in an exception, so there is no
 * half-written text.
 */
#include "Show.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <stdexcept>

#include "Goals.h"
#include "Kitchen.h"

namespace {

// "90 coins from 7 customers"
std::string GoalOf(const Goal& goal, SQLite::Statement& level) {
    const int target = level.getColumn("Target");
    // A timed goal is limited by its seconds, any other by its number of customers; only the limit
    // that counts is shown.
    const std::string limit = goal.isTimed ? fmt::format("in {} s", level.getColumn("Seconds").getInt())
                                           : fmt::format("from {} customers", level.getColumn("Customers").getInt());
    return fmt::format("{} {} {}", target, goal.countsCoins ? "coins" : "customers", limit);
}

// Without rules the result is empty, so DescribeLevel asks for their number first and leaves the
// line out.
std::string RulesOf(const Goal& goal) {
    std::vector<std::string> rules;
    if (goal.noBurn) rules.emplace_back("nothing burns");
    if (goal.noBin) rules.emplace_back("nothing in the bin");
    if (goal.nobodyLeaves) rules.emplace_back("nobody leaves hungry");
    return fmt::format("{}", fmt::join(rules, ", "));
}

// The statement comes back standing on its row, and its columns are read from there; don't step it
// again. A table's name can't be bound like a value, so it is written into the query.
SQLite::Statement RowOf(SQLite::Database& database, const std::string& table, int level, int stars) {
    SQLite::Statement row(database, fmt::format("SELECT * FROM {} WHERE Level = ? AND Class = ?", table));
    row.bind(1, level);
    row.bind(2, stars);
    if (!row.executeStep()) {
        throw std::runtime_error(fmt::format("{}: no row for level {} class {}", table, level, stars));
    }
    return row;
}

MenuNumbers NumbersOf(SQLite::Statement& level) {
    return {level.getColumn("FoodID1"), level.getColumn("FoodID2"), level.getColumn("FoodID3"),
            level.getColumn("KeptBack")};
}

// Each letter of an order is one course: an order of two letters gives two names with a plus
// between them.
std::string NameOf(const Kitchen& kitchen, const std::string& order) {
    std::vector<std::string> courses;
    for (char course : order) courses.push_back(kitchen.CourseOf(course).name);
    return fmt::format("{}", fmt::join(courses, " + "));
}

// Ingredients and drinks in the order in which dishes first need them.
std::vector<std::string> Shown(const Kitchen& kitchen, const MenuNumbers& menu) {
    std::vector<std::string> shown;
    for (const Dish& dish : kitchen.dishes) {
        if (!dish.IsOn(menu)) continue;
        for (const std::string& ingredient : dish.madeOf) {
            // The search keeps out what is there already; a set would do that too, but lose the
            // order.
            if (std::find(shown.begin(), shown.end(), ingredient) == shown.end()) shown.push_back(ingredient);
        }
    }
    return shown;
}

// What a menu has brought: ingredients; where there are none, dishes that can be made of the old ones.
std::vector<std::string> NewSince(const MenuNumbers& before, const MenuNumbers& now, const Kitchen& kitchen) {
    const std::vector<std::string> known = Shown(kitchen, before);
    std::vector<std::string> news = Shown(kitchen, now);
    std::erase_if(news, [&](const std::string& one) { return std::ranges::find(known, one) != known.end(); });
    // Dishes count as news only if no ingredient is new. The list can still be empty, when the
    // menu has brought neither.
    if (!news.empty()) return news;
    for (const Dish& dish : kitchen.dishes)
        if (dish.IsOn(now) && !dish.IsOn(before)) news.push_back(dish.name);
    return news;
}

}  // namespace

// Level numbers run on through the restaurants, so the level alone tells which kitchen it belongs
// to; its first and last level are both included. The first kitchen that fits is described, and a
// level outside all of them throws.
std::string DescribeLevel(const std::filesystem::path& file, int level, int stars) {
    SQLite::Database database(file.string());
    const std::map<int, Goal> goals = ReadGoals(database);
    for (const Kitchen& kitchen : ReadKitchens(database)) {
        if (level < kitchen.first || level > kitchen.last) continue;
        SQLite::Statement row = RowOf(database, "GamePlay" + kitchen.tables, level, stars);
        SQLite::Statement menu = RowOf(database, "Menu" + kitchen.tables, level, stars);
        const MenuNumbers numbers = NumbersOf(row);
        // A goal number that isn't among the goal types throws here.
        const Goal& goal = goals.at(row.getColumn("Goal"));

        std::string text = fmt::format("Level {}, {} star{}, {}{}\n", level, stars, stars == 1 ? "" : "s",
                                       kitchen.title, row.getColumn("Hard").getInt() == 1 ? "  (hard)" : "");
        text += fmt::format("  goal       {}\n", GoalOf(goal, row));
        if (goal.Rules() > 0) text += fmt::format("  rules      {}\n", RulesOf(goal));
        text += fmt::format("  customers  one every {:.1f} to {:.1f} s, waiting {} s\n",
                            row.getColumn("ShortestGap").getDouble(), row.getColumn("LongestGap").getDouble(),
                            row.getColumn("Patience").getInt());
        // At 100 or more there is nothing special to tell.
        if (row.getColumn("PatienceBar").getInt() < 100) {
            text += fmt::format("             who arrive with {} % of their patience\n",
                                row.getColumn("PatienceBar").getInt());
        }
        text += fmt::format("  earnings   about {} coins\n", row.getColumn("Earns").getInt());
        text += fmt::format("  kitchen    {}\n  orders\n", fmt::join(Shown(kitchen, numbers), ", "));
        for (const auto& [kind, order] : kitchen.kinds) {
            const int copies = menu.getColumn(KindColumn(kind).c_str());
            if (copies > 0) text += fmt::format("    {:>3} x  {}\n", copies, NameOf(kitchen, order));
        }
        text += "  dishes\n";
        for (const Dish& dish : kitchen.dishes) {
            const int quota = menu.getColumn(DishColumn(dish.code).c_str());
            // The quota alone isn't enough: the evening's menu has to offer the dish as well.
            if (quota > 0 && dish.IsOn(numbers)) text += fmt::format("    {:>3} x  {}\n", quota, dish.name);
        }
        return text;
    }
    throw std::runtime_error(fmt::format("there is no level {}", level));
}

// Goes through the levels in order and carries each menu over to the next, as the last column
// tells what is new since the evening before.
std::string ListLevels(const std::filesystem::path& file, const std::string& restaurant, int stars) {
    SQLite::Database database(file.string());
    const std::map<int, Goal> goals = ReadGoals(database);
    const Kitchen kitchen(database, restaurant);
    // These widths have to fit those of the rows below. There the unit takes two places: arrivals
    // are 8 wide here and 6 with " s" there, waits 6 here and 4 with " s" there.
    std::string text = fmt::format("{}, {} star{}\n{:>5} {:9} {:30} {:>4} {:>9} {:>8} {:>6} {:>5}  {}\n", kitchen.title,
                                   stars, stars == 1 ? "" : "s", "level", "mood", "goal", "sec", "customers",
                                   "arrivals", "waits", "earns", "rules; new");
    // With one star, the first level has no evening before it, so it is compared with a menu whose
    // first number is -1.
    MenuNumbers before = {-1};
    if (stars > 1) {
        // More stars go on where the round before ended: the first level with 2 stars is compared
        // with the last level with 1 star.
        SQLite::Statement last = RowOf(database, "GamePlay" + kitchen.tables, kitchen.last, stars - 1);
        before = NumbersOf(last);
    }
    for (int level = kitchen.first; level <= kitchen.last; ++level) {
        SQLite::Statement row = RowOf(database, "GamePlay" + kitchen.tables, level, stars);
        SQLite::Statement menu = RowOf(database, "Menu" + kitchen.tables, level, stars);
        const Goal& goal = goals.at(row.getColumn("Goal"));
        const std::vector<std::string> news = NewSince(before, NumbersOf(row), kitchen);
        // Only now, after the comparison, may this menu become the one before.
        before = NumbersOf(row);
        std::vector<std::string> kinds;
        for (const auto& [kind, order] : kitchen.kinds) {
            // A line has little room, so the orders stay in their letters, where DescribeLevel
            // writes out the courses.
            if (menu.getColumn(KindColumn(kind).c_str()).getInt() > 0) kinds.push_back(order);
        }
        // The middle of both gaps: 4 s and 7 s are shown as 5.5 s.
        const double gap = (row.getColumn("ShortestGap").getDouble() + row.getColumn("LongestGap").getDouble()) / 2;
        text += fmt::format("{:>5} {:9} {:30} {:>4} {:>9} {:>6.1f} s {:>4} s {:>5}  {}{}{}  [{}]\n", level,
                            row.getColumn("Mood").getString(), GoalOf(goal, row), row.getColumn("Seconds").getInt(),
                            row.getColumn("Customers").getInt(), gap, row.getColumn("Patience").getInt(),
                            row.getColumn("Earns").getInt(), RulesOf(goal),
                            news.empty() ? "" : "  new: ", fmt::join(news, ", "), fmt::join(kinds, " "));
    }
    return text;
}

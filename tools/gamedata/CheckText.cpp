/*
 * Cross-checks the text tables of moods, goals, menus and dishes and gives back the faults as
 * lines of text, each beginning with the place of the cell. Reader first checks what the
 * restaurants share and then takes them one by one: CheckHouse sets house_ and empties rows_, and
 * from then on Rows gives only that restaurant's lines, on which the other checks rely. The menu
 * checks follow the steps of both rounds as one list. WarnOfText stands apart: it compares the
 * curves with those that were played, and only warns.
 */
#include "CheckText.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <array>
#include <numeric>
#include <set>
#include <sstream>
#include <utility>

#include "TextTables.h"
#include "core/rules/Restaurants.h"
#include "core/state/GoalTypes.h"

namespace {

using Row = TextTables::Row;
using Cell = TextTables::Cell;

constexpr int kNever = 99;     // a menu number that no kitchen reaches
constexpr int kOnNoMenu = 99;  // the code of what can only be thrown away
// The three numbers are counted apart. A dish asks for a least value of each, a menu step offers a
// value of each, and IsOn compares them.
constexpr std::array kMenuNumbers = {"FoodID1", "FoodID2", "FoodID3"};

class Reader {
public:
    explicit Reader(const TextTables& tables) : tables_(tables) {}

    // Meant for one call, as it moves the faults out of the Reader. Until the loop over the
    // restaurants, house_ is empty and Rows gives the lines of all of them.
    std::vector<std::string> Check() {
        CheckOnce("Restaurants", "Id");
        for (const Row& row : tables_.Rows("KitchenPrices")) Find(row, "Restaurant", "Restaurants", "Restaurant");
        for (const Row& row : tables_.Rows("Wave")) Find(row, "Mood", "Moods", "Mood");
        for (const Row& goal : tables_.Rows("GoalTypes")) CheckGoal(goal);
        for (const Row& mood : tables_.Rows("Moods")) CheckMood(mood);
        for (const Row& row : tables_.Rows("StarClasses")) CheckLimits(row);
        for (const Row& row : tables_.Rows("Played")) Find(row, "Restaurant", "Restaurants", "Restaurant");
        // Goes over tables_ and not over Rows(), because CheckHouse clears rows_, and a row taken
        // from there would be gone in the middle of the loop. It comes last, since house_ stays
        // set afterwards.
        for (const Row& restaurant : tables_.Rows("Restaurants")) {
            CheckLevelsOf(restaurant);
            CheckHouse(restaurant.at("Restaurant"));
        }
        return std::move(faults_);
    }

private:
    // Checks that a goal is the same here as in the table by which the game judges evenings.
    void CheckGoal(const Row& row) {
        using namespace GameSupport;
        const GoalType* known = GoalTypes::Of(Number(row, "Goal"));
        if (!known) return Report(row.at("Goal"), "core/state/GoalTypes.h has no such goal");
        // Each entry names a column, the word in it that asks for the feature, and the feature.
        // Both sides have to agree: a 1 under NoBin without NO_TRASH is a fault, and so is
        // NO_TRASH without the 1.
        for (const auto& [column, word, feature] : {std::tuple("Target", "coins", COIN),
                                                    {"Limit", "time", TIME_LIMIT},
                                                    {"NoBurn", "1", NO_BURN},
                                                    {"NoBin", "1", NO_TRASH},
                                                    {"NobodyLeaves", "1", NO_CUSTOMER_LEAVE}})
            if ((row.at(column).text == word) != known->Has(feature))
                Report(row.at(column), "{} of goal {} is another in core/state/GoalTypes.h", column,
                       row.at("Goal").text);
    }

    void CheckMood(const Row& mood) {
        constexpr std::array kGuests = {"anybody", "regulars", "thirsty", "gourmets", "feasters"};
        const Cell& guests = mood.at("Guests");
        if (std::ranges::find(kGuests, guests.text) == kGuests.end()) {
            Report(guests, "Guests are {}; there are {}", guests.text, fmt::join(kGuests, ", "));
        }
        std::istringstream goals(mood.at("Goals").text);
        // Blanks before a goal are skipped, those after it are kept: "1, 4" gives 1 and 4, but "1
        // ,4" looks for a goal called "1 ".
        for (std::string goal; std::getline(goals >> std::ws, goal, ',');) {
            if (!Has("GoalTypes", "Goal", goal)) Report(mood.at("Goals"), "{} is no goal of [GoalTypes]", goal);
        }
        // An empty cell passes; it is what the message calls "-".
        const Cell& second = mood.at("Second");
        if (!second.text.empty() && second.text != "coins")
            Report(second, "a second star asks for {}; it has to be coins or -", second.text);
    }

    void CheckLimits(const Row& stars) {
        for (const char* counted : {"Coins", "Customers"}) {
            const Cell& limit = stars.at(counted);
            if (limit.text.empty() || limit.text == "time" || limit.text == "customers") continue;
            Report(limit, "{} end with {}; it has to be time, customers or -", counted, limit.text);
        }
    }

    void CheckLevelsOf(const Row& restaurant) {
        const std::string& name = restaurant.at("Restaurant").text;
        const auto known = std::ranges::find(Restaurants, name, &Restaurant::place);
        // A restaurant that the game's own list doesn't have is passed over, as there are no
        // levels to compare with.
        if (known == Restaurants.end()) return;
        for (const auto& [column, level] : {std::pair("First", known->firstLevel), {"Last", known->lastLevel}})
            if (Number(restaurant, column) != level)
                Report(restaurant.at(column), "{} is level {} of {} in core/rules/Restaurants.h", column, level, name);
    }

    void CheckHouse(const Cell& house) {
        house_ = house.text;
        // What is stored belongs to the restaurant before, or to all of them. Rows filters a table
        // only when it first stores it, so old rows would stay.
        rows_.clear();
        // The checks below count on a line in each of these; CheckComesUp, for one, takes the last
        // menu step. So the first empty table ends the check of this restaurant.
        for (const char* table : {"Curves", "MenuSteps", "Courses", "Dishes", "OrderKinds", "Products"}) {
            if (Rows(table).empty()) {
                return Report(house, "kitchens/{}.txt has no line in [{}]; the mexican one shows how it looks", house_,
                              table);
            }
        }
        // Rows has been narrowed to this restaurant by now, so lines that name another one may use
        // the same codes and numbers again.
        CheckOnce("Courses", "Course");
        CheckOnce("Dishes", "Code");
        CheckOnce("OrderKinds", "Kind");
        CheckOnce("Products", "Id");
        CheckOnce("Products", "Product");
        for (const Row& course : Rows("Courses")) {
            if (course.at("Course").text.size() != 1) Report(course.at("Course"), "a course is called by one letter");
            Find(course, "Station", "Products", "Product");
        }
        for (const Row& habit : Rows("Habits")) Find(habit, "Order", "OrderKinds", "Kind");
        for (const Row& unsuited : Rows("UnsuitedMoods")) Find(unsuited, "Mood", "Moods", "Mood");
        for (const Row& wish : Rows("Wishes")) {
            Find(wish, "Mood", "Moods", "Mood");
            Find(wish, "Goal", "GoalTypes", "Goal");
            // An Order of 0 names no kind, so there is nothing to look up.
            if (Number(wish, "Order") != 0) Find(wish, "Order", "OrderKinds", "Kind");
        }
        for (const Row& product : Rows("Products")) {
            const Cell& gives = product.at("Gives");
            if (gives.text != "seconds" && gives.text != "places" && gives.text != "coins") {
                Report(gives, "{} gives {}; it has to be seconds, places or coins", product.at("Product").text,
                       gives.text);
            }
            // V1 to V3 hold amounts of what the product gives, P1 to P3 hold places. A product
            // that gives places therefore has 0 in all three V columns.
            for (const char* column : {"V1", "V2", "V3", "P1", "P2", "P3"}) {
                const Cell& value = product.at(column);
                // The text is looked at, not the number, so even 2.0 is reported.
                if (value.text.find('.') != std::string::npos)
                    Report(value, "{} has {} {}; only whole ones can be sold", product.at("Product").text, value.text,
                           column[0] == 'P' ? "places" : gives.text);
                if (column[0] == 'V' && gives.text == "places" && value.text != "0")
                    Report(value, "{} gives places, which stand in P1 to P3", product.at("Product").text);
            }
        }
        for (const Row& entry : Rows("WaveEntry")) CheckStride(entry);
        for (const Row& step : StepsOfBothRounds())
            for (const std::string& part : PartsIn(step.at("New"))) FindProduct(step.at("New"), "New has", part);
        CheckMenuOnlyGrows();
        CheckNewsAreServed();
        for (const Row& line : Rows("SecondRound")) {
            Find(line, "Mood", "Moods", "Mood");
            for (const std::string& dish : PartsIn(line.at("Dishes")))
                if (!Has("Dishes", "Dish", dish)) Report(line.at("Dishes"), "{} is no line of [Dishes]", dish);
        }
        CheckKinds();
        for (const Row& dish : Rows("Dishes")) CheckDish(dish);
    }

    // The menu's steps, in the order in which they bring what is new.
    std::vector<Row> StepsOfBothRounds() {
        // A copy, because the second round is appended to it. Adding to the stored rows would
        // lengthen MenuSteps for the checks that follow.
        std::vector<Row> steps = Rows("MenuSteps");
        std::ranges::copy(Rows("SecondRound"), std::back_inserter(steps));
        return steps;
    }

    // In the joined list a step no longer tells which table it is from, but the Mood column does,
    // as only the second round has it.
    static const char* TableOf(const Row& step) { return step.contains("Mood") ? "SecondRound" : "MenuSteps"; }

    // A stride reaches all of a wave's moods only if it shares no divisor with their number. Among
    // 6 moods a stride of 4 goes 0, 4, 2, 0 and misses three, while 5 goes 0, 5, 4, 3, 2, 1. The
    // first wave that fails ends the check.
    void CheckStride(const Row& entry) {
        std::map<std::string, int> moods;  // how many there are in each wave
        for (const Row& row : Rows("Wave")) ++moods[row.at("Since").text];
        for (const auto& [since, count] : moods) {
            if (std::gcd(Number(entry, "Stride"), count) == 1) continue;
            return Report(entry.at("Stride"),
                          "in strides of {} some of the wave's {} moods never come; 1 and 5 are fine",
                          entry.at("Stride").text, count);
        }
    }

    // Checks that the kinds of orders are numbered from 1 without a gap, as the game draws one of them, and that each
    // fits into a bubble, which has three places.
    void CheckKinds() {
        int expected = 0;
        for (const Row& kind : Rows("OrderKinds")) {
            // Stops at the first gap, because the kinds after it would be off as well: of 1, 2, 4,
            // 5 only the 4 is reported, which has to be 3. The lines have to stand in rising
            // order, too.
            if (Number(kind, "Kind") != ++expected) {
                return Report(kind.at("Kind"), "order kinds are numbered without a gap; this one has to be {}",
                              expected);
            }
            const Cell& courses = kind.at("Courses");
            if (courses.text.empty() || courses.text.size() > 3) {
                Report(courses, "an order is one to three courses, one letter each");
            }
            for (const char letter : courses.text) FindLetter(courses, letter);
        }
        const std::vector<Row>& kinds = Rows("OrderKinds");
        // Courses are written as letters without commas, so the length of the text is the number
        // of courses.
        const auto isLarge = [](const Row& kind) { return kind.at("Courses").text.size() == 3; };
        // The last kind only lends its place to the message; no single line is to blame. back()
        // needs a line, hence the test for an empty list.
        if (!kinds.empty() && std::ranges::none_of(kinds, isLarge))
            Report(kinds.back().at("Courses"), "no order has three courses, and that is what families come for");
    }

    void CheckDish(const Row& dish) {
        const std::string& name = dish.at("Dish").text;
        // A code that is no number reads as 0 and is caught here, too.
        if (Number(dish, "Code") < 1) Report(dish.at("Code"), "{} needs a code above 0", name);
        if (Number(dish, "Code") == kOnNoMenu)
            Report(dish.at("Code"), "{} needs another code: to the kitchen, {} is what nobody orders", name, kOnNoMenu);
        // Has to come before front(), which needs a letter to give. A dish without a proper course
        // isn't checked any further.
        if (dish.at("Course").text.size() != 1) return Report(dish.at("Course"), "a course is called by one letter");
        FindLetter(dish.at("Course"), dish.at("Course").text.front());

        // As a set, so neither order nor repetition counts: "a, b" and "b, a, a" are the same
        // dish.
        const std::set<std::string> parts = PartsIn(dish.at("MadeOf"));
        if (parts.empty()) Report(dish.at("MadeOf"), "{} is made of nothing", name);
        for (const std::string& part : parts) FindProduct(dish.at("MadeOf"), name + " is made of", part);
        for (const Row& other : Rows("Dishes")) {
            // Only earlier dishes are compared, so a pair is reported once. This goes by address:
            // dish has to be a row of the stored Rows("Dishes"), as it is in CheckHouse. A copy
            // would meet its own line and be called a double of itself.
            if (&other == &dish) break;
            if (PartsIn(other.at("MadeOf")) != parts) continue;
            Report(dish.at("MadeOf"), "{} is made of the same as {} in {}; nobody could tell them apart", name,
                   other.at("Dish").text, other.at("Code").place);
        }
        CheckComesUp(dish);
    }

    // The last step holds the highest numbers as long as CheckMenuOnlyGrows finds no fall, so it
    // is enough to compare with that one. If FoodID2 ends at 4, a dish that asks for 5 is
    // reported, but one that asks for kNever isn't.
    void CheckComesUp(const Row& dish) {
        // A copy, because the list is a temporary and a reference into it would dangle after this
        // line.
        const Row whole = StepsOfBothRounds().back();
        for (const char* step : kMenuNumbers) {
            const int from = Number(dish, step);
            if (from == kNever || from <= Number(whole, step)) continue;
            Report(dish.at(step),
                   "{} never comes on the menu: {} ends at {} in [{}]. Take a number up to that, "
                   "or add a line there for the level that brings something new",
                   dish.at("Dish").text, step, Number(whole, step), TableOf(whole));
        }
        CheckPartsAreThere(dish);
    }

    // All three numbers have to be reached. At a step of 3 1 0 a dish of 2 1 0 is on the menu, but
    // one of 1 2 0 isn't, as its second number is still ahead.
    static bool IsOn(const Row& dish, const Row& step) {
        return std::ranges::all_of(kMenuNumbers,
                                   [&](const char* number) { return Number(step, number) >= Number(dish, number); });
    }

    // Checks that the menu only grows. The second round goes on from where the first one ended.
    void CheckMenuOnlyGrows() {
        const std::vector<Row> steps = StepsOfBothRounds();
        // Comparing neighbours is enough: if no step falls below the one before it, none falls
        // below an earlier one. Equal numbers pass.
        for (std::size_t i = 1; i < steps.size(); ++i) {
            for (const char* number : kMenuNumbers) {
                const Cell& now = steps[i].at(number);
                const Cell& before = steps[i - 1].at(number);
                if (Number(steps[i], number) < Number(steps[i - 1], number))
                    Report(now, "{} falls from {} to {}, but what is on the menu stays there: {} has {} already",
                           number, before.text, now.text, before.place, before.text);
            }
        }
    }

    // Checks that guests order what an evening introduces.
    void CheckNewsAreServed() {
        for (const Row& step : StepsOfBothRounds()) {
            for (const std::string& part : PartsIn(step.at("New"))) {
                const auto needsIt = [&](const Row& dish) { return PartsIn(dish.at("MadeOf")).contains(part); };
                const auto isServed = [&](const Row& dish) { return needsIt(dish) && IsOn(dish, step); };
                // The first dish with this part serves as the example in the message. A part that
                // no dish is made of is let through, as no order could show it.
                const auto dish = std::ranges::find_if(Rows("Dishes"), needsIt);
                if (dish == Rows("Dishes").end() || std::ranges::any_of(Rows("Dishes"), isServed)) continue;
                Report(step.at("New"),
                       "{} is new at level {}, but no dish with it is on the menu there: {} needs FoodIDs {} {} {}, "
                       "and this line has {} {} {}",
                       part, step.at("Level").text, dish->at("Dish").text, dish->at("FoodID1").text,
                       dish->at("FoodID2").text, dish->at("FoodID3").text, step.at("FoodID1").text,
                       step.at("FoodID2").text, step.at("FoodID3").text);
            }
        }
    }

    // Checks that no dish is served before the evening that introduces one of its ingredients.
    void CheckPartsAreThere(const Row& dish) {
        const std::vector<Row> steps = StepsOfBothRounds();
        const auto served = std::ranges::find_if(steps, [&](const Row& step) { return IsOn(dish, step); });
        // Such a dish is on no step's menu: either CheckComesUp has reported it, or it asks for
        // kNever.
        if (served == steps.end()) return;
        for (const std::string& part : PartsIn(dish.at("MadeOf"))) {
            const auto brings = [&](const Row& step) { return PartsIn(step.at("New")).contains(part); };
            // Includes the step that first serves the dish, since an ingredient may arrive on the
            // same evening. For a dish served from the third step on, one that is new at the third
            // passes and one that is new at the fourth is reported. What is there from the start
            // has to stand under New as well.
            if (std::any_of(steps.begin(), std::next(served), brings)) continue;
            const auto later = std::ranges::find_if(steps, brings);
            Report(dish.at("Dish"), "{} is on the menu from level {} on, but {} {}", dish.at("Dish").text,
                   served->at("Level").text, part,
                   later == steps.end()
                       ? "is nowhere under New in [MenuSteps] or [SecondRound]"
                       : fmt::format("comes at {}, says [{}]", later->at("Level").text, TableOf(*later)));
        }
    }

    // Cuts a list at commas and drops the blanks before each part. An empty cell gives an empty
    // set.
    static std::set<std::string> PartsIn(const Cell& cell) {
        std::set<std::string> parts;
        std::istringstream list(cell.text);
        for (std::string part; std::getline(list >> std::ws, part, ',');) parts.insert(part);
        return parts;
    }
    // An empty cell or a word reads as 0. at() throws if the row has no such column.
    static int Number(const Row& row, const char* column) { return std::atoi(row.at(column).text.c_str()); }

    // This restaurant's rows of a table, or those that are the same for all.
    const std::vector<Row>& Rows(const std::string& table) {
        // The reference stays good while other tables are added, because a std::map doesn't move
        // its elements; only the clearing in CheckHouse ends it. Callers count on this when they
        // ask for a second table inside a loop over the first.
        const auto [rows, isNew] = rows_.try_emplace(table, tables_.Rows(table));
        if (isNew && !house_.empty()) {
            std::erase_if(rows->second, [this](const Row& row) {
                const auto owner = row.find("Restaurant");
                return owner != row.end() && owner->second.text != house_;
            });
        }
        return rows->second;
    }
    bool Has(const std::string& table, const std::string& column, const std::string& text) {
        return std::ranges::any_of(Rows(table), [&](const Row& row) { return row.at(column).text == text; });
    }
    std::string All(const std::string& table, const std::string& column) {
        std::vector<std::string> all;
        for (const Row& row : Rows(table)) all.push_back(row.at(column).text);
        return fmt::format("{}", fmt::join(all, ", "));
    }

    // Checks that a cell refers to an existing line. The texts are compared, not their values, so
    // 01 doesn't find 1. The message lists what could have been written instead.
    void Find(const Row& row, const char* column, const char* table, const char* key) {
        const Cell& cell = row.at(column);
        if (Has(table, key, cell.text)) return;
        Report(cell, "{} is {}, which is no line of [{}]; there are {}", column, cell.text, table, All(table, key));
    }
    void FindProduct(const Cell& cell, const std::string& who, const std::string& product) {
        if (Has("Products", "Product", product)) return;
        Report(cell, "{} {}, which is no line of [Products]; there are {}", who, product, All("Products", "Product"));
    }
    void FindLetter(const Cell& cell, char letter) {
        // The braces make a string of the one letter.
        if (Has("Courses", "Course", {letter})) return;
        Report(cell, "{} is no course of [Courses]; there are {}", letter, All("Courses", "Course"));
    }
    // Reports each repeat and names the line that had the text first. In a column of numbers it
    // also offers the one after the highest: for 1, 2, 2, 7 that is 8. In a column of words last
    // stays 0, and nothing is offered.
    void CheckOnce(const char* table, const char* column) {
        std::map<std::string, Cell> known;
        int last = 0;
        for (const Row& row : Rows(table)) last = std::max(last, Number(row, column));
        for (const Row& row : Rows(table)) {
            const Cell& cell = row.at(column);
            const auto [first, isNew] = known.emplace(cell.text, cell);
            if (isNew) continue;
            Report(cell, "{} {} is taken by {}{}", column, cell.text, first->second.place,
                   last > 0 ? fmt::format("; {} is free", last + 1) : "");
        }
    }

    template <class... Parts>
    void Report(const Cell& cell, fmt::format_string<Parts...> reason, Parts&&... parts) {
        faults_.push_back(cell.place + ": " + fmt::format(reason, std::forward<Parts>(parts)...));
    }

    // Only referred to, so the tables have to outlive the Reader.
    const TextTables& tables_;
    std::string house_;  // the restaurant whose lines are being read
    // The tables asked for so far, cut down to house_. They have to be cleared whenever house_
    // changes.
    std::map<std::string, std::vector<Row>> rows_;
    std::vector<std::string> faults_;
};

}  // namespace

std::vector<std::string> CheckText(const TextTables& tables) { return Reader(tables).Check(); }

// Pairs the rows of Curves and PlayedCurves by restaurant and evening. An evening without a played
// counterpart gives no warning.
std::vector<std::string> WarnOfText(const TextTables& tables) {
    std::vector<std::string> warnings;
    for (const Row& now : tables.Rows("Curves")) {
        const std::string& house = now.at("Restaurant").text;
        for (const Row& then : tables.Rows("PlayedCurves")) {
            if (then.at("Restaurant").text != house || then.at("Evening").text != now.at("Evening").text) continue;
            for (const char* curve : {"Pressure", "Seconds", "Patience", "Dishes", "Spread"}) {
                const auto& [value, place] = now.at(curve);
                const std::string& played = then.at(curve).text;
                // One warning for a place is enough. Looking at the latest suffices, as a row's
                // curves are compared one right after the other. The colon keeps a place that ends
                // in 1 from matching one that ends in 12.
                const bool isTold = !warnings.empty() && warnings.back().starts_with(place + ":");
                // Compared as numbers, so 1.5 and 1.50 are no change.
                if (isTold || std::atof(value.c_str()) == std::atof(played.c_str())) continue;
                warnings.push_back(fmt::format(
                    "{}: {} was {} when the evenings were played, and what was found then holds. Play them anew: "
                    "player --restaurant {} --tune --seeds 40",
                    place, curve, played, house));
            }
        }
    }
    return warnings;
}

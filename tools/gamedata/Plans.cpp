/*
 * Reads what evenings are planned from: CommonPlans holds what the restaurants share, HousePlans
 * what one of them has of its own. The constructors copy the tables into maps, and the lookups
 * then work without the database. Lookups by level mostly want the last entry that starts at or
 * before it. References and pointers they return lead into these maps and must not outlive the
 * plans.
 */
#include "Plans.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>

namespace {

// "8, 4, 11"
std::vector<int> NumbersIn(const std::string& list) {
    std::vector<int> numbers;
    std::istringstream text(list);
    // stoi skips the blank after a comma and throws on a part without a number. An empty list
    // gives no numbers.
    for (std::string number; std::getline(text, number, ',');) numbers.push_back(std::stoi(number));
    return numbers;
}

}  // namespace

CommonPlans::CommonPlans(SQLite::Database& database) : goals(ReadGoals(database)) {
    for (SQLite::Statement row(database, "SELECT * FROM Moods"); row.executeStep();) {
        moods[row.getColumn("Mood")] = {.pressure = row.getColumn("Pressure"),
                                        .patience = row.getColumn("Patience"),
                                        .seconds = row.getColumn("Seconds"),
                                        .dishes = row.getColumn("Dishes"),
                                        .guests = row.getColumn("Guests"),
                                        .goals = NumbersIn(row.getColumn("Goals")),
                                        .rules = row.getColumn("Rules"),
                                        .asks = row.getColumn("Asks"),
                                        .bar = row.getColumn("Bar"),
                                        .isHard = row.getColumn("Hard").getInt() == 1,
                                        .clockFrom = row.getColumn("Clock"),
                                        .racesForCoins = row.getColumn("Second").getString() == "coins",
                                        .firstStar = row.getColumn("First")};
    }
    for (SQLite::Statement row(database, "SELECT Since, Mood FROM Wave ORDER BY rowid"); row.executeStep();) {
        // Moods with the same Since gather under one level, in the order of the table, and
        // together form the wave that starts there.
        waves[row.getColumn("Since")].push_back(row.getColumn("Mood"));
    }
    for (SQLite::Statement row(database, "SELECT * FROM StarClasses"); row.executeStep();) {
        classes[row.getColumn("Class")] = {{row.getColumn("TapFirst"), row.getColumn("TapLast")},
                                           row.getColumn("Begins"),
                                           row.getColumn("Lasts"),
                                           row.getColumn("Pressure"),
                                           row.getColumn("Patience"),
                                           row.getColumn("Asks"),
                                           row.getColumn("Coins"),
                                           row.getColumn("Customers")};
    }
}

// Goals are tried by rising number, so the lowest wins if two start at this level. Null means that
// none does.
const Goal* CommonPlans::NewGoalAt(int level) const {
    for (const auto& [number, goal] : goals) {
        if (goal.from == level) return &goal;
    }
    return nullptr;
}

// The same goal with the other ending, timed or not. If no goal asks for that, the number comes
// back unchanged; an unknown number throws.
int CommonPlans::Twin(int goal) const {
    Goal twin = goals.at(goal);
    twin.isTimed = !twin.isTimed;
    return NumberOf(twin, goal);
}

int CommonPlans::Counting(bool coins, int goal) const {
    Goal other = goals.at(goal);
    other.countsCoins = coins;
    return NumberOf(other, goal);
}

// AsksLike ignores number and from, so callers can search with an altered copy of a goal. The
// lowest matching number wins.
int CommonPlans::NumberOf(const Goal& wanted, int otherwise) const {
    const auto found = std::ranges::find_if(goals, [&wanted](const auto& one) { return one.second.AsksLike(wanted); });
    return found == goals.end() ? otherwise : found->first;
}

// A player who comes for another star has been everywhere in the restaurant, and meets all moods.
const std::vector<std::string>& CommonPlans::WaveOf(int level, int stars) const {
    // upper_bound finds the first wave after the level, and the one before it is in force: with
    // waves since 1 and 10, level 9 has the first and level 10 the second. For one star, a wave
    // must start at or before the level.
    return stars == 1 ? std::prev(waves.upper_bound(level))->second : waves.rbegin()->second;
}

HousePlans::HousePlans(SQLite::Database& database, const std::string& restaurant) {
    const auto rows = [&](const char* table) {
        SQLite::Statement found(database, fmt::format("SELECT * FROM {} WHERE Restaurant = ?", table));
        found.bind(1, restaurant);
        return found;
    };
    for (auto row = rows("Curves"); row.executeStep();) {
        // The pointer to member picks the end of the curves that this row fills, so one set of
        // assignments serves both. Anything but "first" counts as last.
        double Curve::*end = row.getColumn("Evening").getString() == "first" ? &Curve::first : &Curve::last;
        pressure.*end = row.getColumn("Pressure");
        seconds.*end = row.getColumn("Seconds");
        patience.*end = row.getColumn("Patience");
        dishes.*end = row.getColumn("Dishes");
        spread.*end = row.getColumn("Spread");
        gaps.*end = row.getColumn("Gaps");
        again.*end = row.getColumn("Again");
    }
    for (auto row = rows("MenuSteps"); row.executeStep();) {
        const int level = row.getColumn("Level");
        // The fourth menu number is not given and stays 0, which keeps dishes of the second round
        // off the menu.
        steps[level] = {level,
                        {row.getColumn("FoodID1"), row.getColumn("FoodID2"), row.getColumn("FoodID3")},
                        !row.getColumn("New").getString().empty(),
                        "lesson"};
    }
    int line = 0;
    for (auto row = rows("SecondRound"); row.executeStep();) {
        const int level = row.getColumn("Level");
        secondRound[level] = {level,
                              {row.getColumn("FoodID1"), row.getColumn("FoodID2"), row.getColumn("FoodID3"), ++line},
                              !row.getColumn("Dishes").getString().empty(),
                              row.getColumn("Mood")};
    }
    for (auto row = rows("WaveEntry"); row.executeStep();) {
        entries[row.getColumn("Class")] = {static_cast<size_t>(row.getColumn("Place").getInt()),
                                           static_cast<size_t>(row.getColumn("Stride").getInt()),
                                           NumbersIn(row.getColumn("Asked"))};
    }
    for (auto row = rows("Played"); row.executeStep();) {
        played[{row.getColumn("Level"), row.getColumn("Class")}] = {row.getColumn("Target"), row.getColumn("Patience"),
                                                                    row.getColumn("Goal"),   row.getColumn("Mood"),
                                                                    row.getColumn("Menu"),   {}};
    }
    for (auto row = rows("Growing"); row.executeStep();) {
        // This has to follow Played, whose rows replace a whole entry and would empty growing
        // again.
        played[{row.getColumn("Level"), row.getColumn("Class")}].growing[row.getColumn("Since")] =
            row.getColumn("Menu").getString();
    }
    for (auto row = rows("SettledGoals"); row.executeStep();) {
        settled[{row.getColumn("Level"), row.getColumn("Class")}] = {row.getColumn("Goal"), row.getColumn("Target")};
    }
    for (auto row = rows("SettledArrivals"); row.executeStep();) {
        settledGaps[{row.getColumn("Level"), row.getColumn("Class")}] = row.getColumn("Gap");
    }
    for (auto row = rows("Habits"); row.executeStep();) {
        habits[row.getColumn("Order")] = row.getColumn("Often");
    }
    for (auto row = rows("UnsuitedGoals"); row.executeStep();) {
        insteadOf[row.getColumn("Goal")] = row.getColumn("Instead");
    }
    // A mood has one class here: a second row for it replaces the first.
    for (auto row = rows("UnsuitedMoods"); row.executeStep();) unsuited[row.getColumn("Mood")] = row.getColumn("Class");
    for (auto row = rows("Wishes"); row.executeStep();) {
        wishes[row.getColumn("Level")] = {row.getColumn("Mood"), row.getColumn("Goal"), row.getColumn("Order")};
    }
}

// A third star's evening has the whole menu.
const HousePlans::Step& HousePlans::StepAt(int level, int stars) const {
    if (stars == 1) return std::prev(steps.upper_bound(level))->second;
    // With second-round steps at 5 and 12, two stars at level 8 get the step of 5, and three stars
    // that of 12 at any level. Two stars at level 3 come before the first of them and get the last
    // step of the first round, as does everybody beyond one star if secondRound is empty.
    const auto next = stars == 2 ? secondRound.upper_bound(level) : secondRound.end();
    return next == secondRound.begin() ? steps.rbegin()->second : std::prev(next)->second;
}

#include "Plans.h"

#include <fmt/format.h>

CommonPlans::CommonPlans(SQLite::Database& database) : goals(ReadGoals(database)) {
    for (SQLite::Statement row(database, "SELECT * FROM Moods"); row.executeStep();) {
        moods[row.getColumn("Mood")] = {row.getColumn("Pressure"), row.getColumn("Rules"), row.getColumn("Asks"),
                                        row.getColumn("Bar"), row.getColumn("Hard").getInt() == 1};
    }
    for (SQLite::Statement row(database, "SELECT Mood FROM Wave ORDER BY rowid"); row.executeStep();) {
        wave.push_back(row.getColumn(0));
    }
    for (SQLite::Statement row(database, "SELECT * FROM StarClasses"); row.executeStep();) {
        classes[row.getColumn("Class")] = {{row.getColumn("TapFirst"), row.getColumn("TapLast")},
                                           row.getColumn("Begins"),
                                           row.getColumn("Lasts"),
                                           row.getColumn("Pressure"),
                                           row.getColumn("Patience"),
                                           row.getColumn("Asks")};
    }
}

const Goal* CommonPlans::NewGoalAt(int level) const {
    for (const auto& [number, goal] : goals) {
        if (goal.from == level) return &goal;
    }
    return nullptr;
}

HousePlans::HousePlans(SQLite::Database& database, const std::string& restaurant) {
    const auto rows = [&](const char* table) {
        SQLite::Statement found(database, fmt::format("SELECT * FROM {} WHERE Restaurant = ?", table));
        found.bind(1, restaurant);
        return found;
    };
    for (auto row = rows("Curves"); row.executeStep();) {
        double Curve::*end = row.getColumn("Evening").getString() == "first" ? &Curve::first : &Curve::last;
        pressure.*end = row.getColumn("Pressure");
        seconds.*end = row.getColumn("Seconds");
        patience.*end = row.getColumn("Patience");
        dishes.*end = row.getColumn("Dishes");
    }
    for (auto row = rows("MenuSteps"); row.executeStep();) {
        const int level = row.getColumn("Level");
        steps[level] = {level,
                        {row.getColumn("FoodID1"), row.getColumn("FoodID2"), row.getColumn("FoodID3")},
                        !row.getColumn("New").getString().empty()};
    }
    for (auto row = rows("Played"); row.executeStep();) {
        played[{row.getColumn("Level"), row.getColumn("Class")}] = {row.getColumn("Target"), row.getColumn("Patience")};
    }
    for (auto row = rows("UnsuitedGoals"); row.executeStep();) {
        insteadOf[row.getColumn("Goal")] = row.getColumn("Instead");
    }
    for (auto row = rows("Wishes"); row.executeStep();) {
        wishes[row.getColumn("Level")] = {row.getColumn("Mood"), row.getColumn("Goal"), row.getColumn("Order")};
    }
}

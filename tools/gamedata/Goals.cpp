/*
 * Loads the goals into a map by number, reading words and ones in the table as flags, so that
 * goals can be compared by what they ask for.
 */
#include "Goals.h"

std::map<int, Goal> ReadGoals(SQLite::Database& database) {
    std::map<int, Goal> goals;
    for (SQLite::Statement row(database, "SELECT * FROM GoalTypes"); row.executeStep();) {
        const auto isSet = [&](const char* column) { return row.getColumn(column).getInt() == 1; };
        const int number = row.getColumn("Goal");
        // A word other than "coins" or "time" gives false, and a repeated number replaces the
        // earlier goal.
        goals[number] = {.number = number,
                         .countsCoins = row.getColumn("Target").getString() == "coins",
                         .isTimed = row.getColumn("Limit").getString() == "time",
                         .noBurn = isSet("NoBurn"),
                         .noBin = isSet("NoBin"),
                         .nobodyLeaves = isSet("NobodyLeaves"),
                         .from = row.getColumn("From")};
    }
    return goals;
}

// Checks that every evening can be played: goals, menus, lessons, and the way evenings follow each other.
#pragma once

#include "Kitchen.h"
#include "Sheet.h"

inline MenuNumbers NumbersOf(const Sheet::Row& level) {
    return {level["FoodID1"], level["FoodID2"], level["FoodID3"], level["KeptBack"]};
}

void CheckLevels(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

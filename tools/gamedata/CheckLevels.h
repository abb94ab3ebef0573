// Can every evening be played? Goals, menus, lessons and the way they follow each other.
#pragma once

#include "Kitchen.h"
#include "Sheet.h"

void CheckLevels(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

// Checks that everything can be bought, and soon enough: upgrades, decoration and the endless mode of every restaurant.
#pragma once

#include "Kitchen.h"
#include "Sheet.h"

void CheckShop(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

// Can everything be bought, and soon? Upgrades, decoration and the endless mode of every restaurant.
#pragma once

#include "Kitchen.h"
#include "Sheet.h"

void CheckShop(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

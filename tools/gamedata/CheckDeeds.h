// Checks that every trophy and daily goal can be reached: evenings must bring enough of what counts for it.
#pragma once

#include "Kitchen.h"
#include "Sheet.h"

void CheckDeeds(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

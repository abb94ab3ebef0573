// Checks the tables that belong to no restaurant: prices, packs, gifts, goals and wheels.
#pragma once

#include "Sheet.h"

void CheckTables(SQLite::Database& database, int restaurants, Faults& faults);

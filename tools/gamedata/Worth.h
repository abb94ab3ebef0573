// What all that is sold costs, what it brings, and after how many evenings it has paid.
#pragma once

#include <filesystem>
#include <string>

#include "Kitchen.h"
#include "Sheet.h"

// Checks that an ingredient's step, bought as soon as it is sold, has earned its price long before the restaurant's
// last star. Looks that cost gems must be neither a gift nor a trap beside those that cost coins.
void CheckWorth(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

std::string TellWorth(const std::filesystem::path& file);

// What all that is sold costs, what it brings, and after how many evenings it has paid.
#pragma once

#include <filesystem>
#include <string>

#include "Kitchen.h"
#include "Sheet.h"

// An ingredient's step that is bought as soon as it is sold has earned its price long before the restaurant's last
// star; and what costs gems is neither a gift nor a trap beside what costs coins.
void CheckWorth(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

std::string TellWorth(const std::filesystem::path& file);

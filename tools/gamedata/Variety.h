// How alike the evenings are that follow each other, for a player who wins every star on the way.
#pragma once

#include <filesystem>
#include <string>

#include "Kitchen.h"
#include "Sheet.h"

// Checks that of any ten evenings, a few differ from all of the ten before in goal, limit or mood.
void CheckVariety(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults);

std::string TellVariety(const std::filesystem::path& file);

// Levels of a finished game database, written out for a person.
#pragma once

#include <filesystem>
#include <string>

// One evening: goal, limits, rules, arrivals, orders and what the kitchen shows.
std::string DescribeLevel(const std::filesystem::path& file, int level, int stars);

// A restaurant's evenings, one line each.
std::string ListLevels(const std::filesystem::path& file, const std::string& restaurant, int stars);

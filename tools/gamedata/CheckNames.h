// Checks that everything a shop of upgrades sells has a name there.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

class TextTables;

// One line for each product whose text isn't among these sources; without them there is nothing to compare with.
std::vector<std::string> CheckNames(const TextTables& tables, const std::filesystem::path& texts);

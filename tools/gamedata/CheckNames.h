// Checks that everything a shop of upgrades sells has a name there.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

class TextTables;

// One line for each product that has no text in this folder. If there is no such folder, nothing is checked.
std::vector<std::string> CheckNames(const TextTables& tables, const std::filesystem::path& texts);

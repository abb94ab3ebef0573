// Reads a finished game database as its readers will, and tells what would go wrong.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

// One line for each fault: the table, the row and the reason.
std::vector<std::string> CheckGameData(const std::filesystem::path& file);

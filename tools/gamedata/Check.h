// Reads a finished game database as its readers will, and tells what would go wrong.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

class TextTables;

// One line for each fault: the table, the row and the reason; before them the line of the text that it comes from, if
// the texts are given.
std::vector<std::string> CheckGameData(const std::filesystem::path& file, const TextTables* sources = nullptr);

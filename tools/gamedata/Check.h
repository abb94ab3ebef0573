// Reads a finished game database as its readers will, and tells what would go wrong.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

class TextTables;

// Returns one line for each fault: the table, the row and the reason. If the text files are given, the line of the text
// that is to blame stands before them.
std::vector<std::string> CheckGameData(const std::filesystem::path& file, const TextTables* sources = nullptr);

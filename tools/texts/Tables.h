// Writes what the game reads: one XML table for each language.
#pragma once

#include <filesystem>
#include <vector>

#include "Source.h"

// Leaves a table alone that would not change.
void WriteTables(const std::vector<Entry>& entries, const std::filesystem::path& folder);

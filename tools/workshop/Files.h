// Reads and writes files as a whole.
#pragma once

#include <filesystem>
#include <string>
#include <string_view>

std::string ReadWhole(const std::filesystem::path& file);  // empty when it can't be read

// Afterwards the file holds either all of the new content or what it held before: a running game may read it.
void WriteWhole(const std::filesystem::path& file, std::string_view content);

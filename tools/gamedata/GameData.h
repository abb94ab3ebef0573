// The game database: built from the text files of assets/gamedata, checked, and only then put in its place.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

// Throws when a source is unreadable or a check fails; the old file then stays as it was. Returns warnings: what is no
// fault, but hardly meant.
std::vector<std::string> BuildGameData(const std::filesystem::path& sources, const std::filesystem::path& target);

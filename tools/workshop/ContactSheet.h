// Pages that show every picture, figure and screen with its name, for the people who draw.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

void MakeContactSheet(const std::filesystem::path& built, double sharpness, const std::vector<std::string>& scenes);

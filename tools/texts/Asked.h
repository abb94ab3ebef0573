// Finds the texts that the game asks for and nobody has written: those of its drawings, boosters, trophies, daily goals
// and lessons on the map.
#pragma once

#include <filesystem>
#include <vector>

#include "Source.h"

void CheckAsked(const std::vector<Entry>& entries, const std::filesystem::path& drawings, Faults& faults);

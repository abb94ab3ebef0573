// Finds the texts that the game asks for and nobody has written: those of its drawings and its code, and those that its
// boosters, trophies, daily goals and lessons on the map need.
#pragma once

#include <filesystem>
#include <vector>

#include "Source.h"

void CheckAsked(const std::vector<Entry>& entries, const std::filesystem::path& project, Faults& faults);

// All texts of a folder, read and checked.
#pragma once

#include <filesystem>
#include <vector>

#include "Source.h"

std::vector<Entry> ReadFolder(const std::filesystem::path& folder, Faults& faults);

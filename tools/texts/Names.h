// Checks that each thing has only one name in a language: assets/texts/README.md lists these names, and all texts use
// them.
#pragma once

#include <array>
#include <filesystem>
#include <string>
#include <vector>

#include "Fault.h"
#include "Languages.h"
#include "Source.h"

using Name = std::array<std::string, kLanguages.size()>;

// The table under "Names". Without that file nothing is named yet.
std::vector<Name> ReadNames(const std::filesystem::path& readme, Faults& faults);

void CheckNames(const std::vector<Entry>& entries, const std::vector<Name>& names, Faults& faults);

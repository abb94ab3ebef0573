// Removes what earlier runs built from drawings that are gone.
#pragma once

#include <filesystem>
#include <set>

// Only the workshop's own folders are looked at; the others hold what somebody else made.
void RemoveLeftovers(const std::filesystem::path& built, const std::set<std::filesystem::path>& current);

// Replaces the goals and the patience that the curves give by those that were found by playing, as long as an evening
// is still the same as when it was played.
#pragma once

#include <string>
#include <vector>

#include "Evenings.h"

// Sets the evenings' goals. An evening that has to be played anew keeps what the curves give. Returns a line for all
// such evenings, with what to do.
std::vector<std::string> SetAsPlayed(SQLite::Database& database, const Kitchen& kitchen,
                                     std::vector<Evening>& evenings);

// Goals and patience that were found by playing hold over what the curves sketch, as long as an evening still is what
// it was when it was played.
#pragma once

#include <string>
#include <vector>

#include "Evenings.h"

// Sets the evenings' goals. Those that have to be played anew keep their sketch, and are told in a line with what to
// do.
std::vector<std::string> SetAsPlayed(SQLite::Database& database, const Kitchen& kitchen,
                                     std::vector<Evening>& evenings);

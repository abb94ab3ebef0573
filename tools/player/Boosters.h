// What a booster is worth: the share of evenings that are won without one, and with one of each kind.
#pragma once

#include <string>

#include "Evening.h"

// Evenings from all restaurants since the last booster is known. Each kind is tried where a player would take it.
std::string TellBoosters(const Plan& like, int seeds);

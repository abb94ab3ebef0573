// Many evenings at once, each in a process of its own: all that the game knows is global, and one that crashes or hangs
// takes no other with it.
#pragma once

#include <span>
#include <vector>

#include "Evening.h"

std::vector<Outcome> PlayAll(std::span<const Plan> plans);

// Many evenings at once, in processes of their own: all that the game knows is global. One that crashes or hangs takes
// no other with it.
#pragma once

#include <span>
#include <vector>

#include "Evening.h"

std::vector<Outcome> PlayAll(std::span<const Plan> plans);

// A tap that lands a little beside the thing that it was meant for.
#pragma once

#include <optional>

#include "engine/stage/Geometry.h"

class Object;

// On the way from there to the middle of the thing, the first place at which it feels a finger. It may feel none: its
// pictures reach further than what can be tapped, and something else may lie over it.
std::optional<Vec2> FeltNear(const Object& thing, Vec2 finger);

// A tap that lands a little beside the thing that it was meant for.
#pragma once

#include <optional>

#include "engine/stage/Geometry.h"

class Object;

// The first place on the way from the finger to the middle of the thing where the thing feels a touch. None: its
// pictures reach further than what can be tapped, or something else lies over it.
std::optional<Vec2> FeltNear(const Object& thing, Vec2 finger);

// The rings that a lesson draws around things.
#pragma once

#include "engine/stage/Overlap.h"
#include "ui/effects/Covers.h"

Rect Screen();
Rect Grown(const Rect& rect, Vec2 by);
Rect Placed(const Rect& rect, Vec2 at, float side);  // the rectangle at that place, mirrored if side is -1

bool IsLong(const Rect& around);                   // too long, or too large, for a round ring
Rect RingAround(const Rect& thing, float swell);   // the square that a round ring takes
Rect FrameAround(const Rect& thing, float swell);  // the ring of long things

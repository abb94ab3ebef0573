// The room that things take on the canvas, and the rings that a lesson draws around them.
#pragma once

#include "engine/stage/Overlap.h"

class Object;

Rect Screen();
Rect Covers(const Object& thing);  // with all its pictures
Rect Grown(const Rect& rect, Vec2 by);
Rect Placed(const Rect& rect, Vec2 at, float side);  // mirrored if side is -1

bool IsLong(const Rect& around);                   // too long, or too large, for a round ring
Rect RingAround(const Rect& thing, float swell);   // the square that a round ring takes
Rect FrameAround(const Rect& thing, float swell);  // the ring of long things

// The room that a thing takes on the canvas.
#pragma once

#include "engine/stage/Geometry.h"

class Object;

Rect Covers(const Object& thing);  // with all its pictures; a thing without any takes the room that was drawn for it

// Where a finger meets a thing: on the first of its pictures that feels one.
#pragma once

#include "engine/stage/Object.h"

const Object* TouchablePartOf(const Object& thing);  // none: there is nothing to tap
Vec2 MiddleOf(const Object& part);                   // on the canvas
bool IsWithin(const Object* part, const Object& thing);

// Nothing else lies over it, and it is on the screen.
bool IsInReach(const Object& thing);

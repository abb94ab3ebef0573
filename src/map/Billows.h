// Clouds that gather where two streets will meet, and go by with them: they hide where one ends and the other begins.
// They begin in the light of one street, and end in that of the other: by night no cloud is white.
#pragma once

#include "engine/stage/Geometry.h"

class Object;

namespace Billows {
Object& Gather(Object& window, float edge, Colour light);  // from which the next street comes
void GoBy(Object& bank, Colour light, float seconds);      // to the other edge, and they are gone
}  // namespace Billows

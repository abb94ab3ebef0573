// Clouds that gather where two streets will meet, hide where one ends and the other begins, and go by with them. The
// clouds begin in the light of one street, and end in that of the other: by night no cloud is white.
#pragma once

#include "engine/stage/Geometry.h"

class Object;

namespace Billows {
Object& Gather(Object& window, float edge, Colour light);  // edge: the side from which the next street comes
void GoBy(Object& bank, Colour light, float seconds);      // the clouds move to the other edge, and are gone
}  // namespace Billows

// Clouds that hide the seam between two streets while the map goes from one to the other. They begin in the light of
// the first street and end in that of the next, so by night no cloud is white.
#pragma once

#include "engine/stage/Geometry.h"

class Object;

namespace Billows {
Object& Gather(Object& window, float edge, Colour light);  // edge: the side from which the next street comes
void GoBy(Object& bank, Colour light, float seconds);      // the clouds move to the other edge, and are gone
}  // namespace Billows

// The dark between two popups. When one closes, its shade stays for a moment; if the next one opens meanwhile, it goes
// on in the same dark.
#pragma once

#include "engine/stage/Object.h"

namespace Dusk {
void Fall(Object& shade);  // of a popup that closes. It still keeps fingers off.
float Take();              // how dark it is, from 0 to 1: from here on the caller's own shade takes over
}  // namespace Dusk

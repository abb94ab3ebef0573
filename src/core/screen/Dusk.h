// Keeps the screen behind popups dark from one to the next: when one closes, its shade stays for a moment, and a popup
// that opens meanwhile takes it over.
#pragma once

#include "engine/stage/Object.h"

namespace Dusk {
void Fall(Object& shade);  // of a popup that closes. It still keeps fingers off.
float Take();              // how dark it is, from 0 to 1: from here on the caller's own shade takes over
}  // namespace Dusk

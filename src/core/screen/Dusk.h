// Keeps the screen behind popups dark from one to the next: when one closes, its shade stays for a moment, and a popup
// that opens meanwhile takes it over.
#pragma once

#include "engine/stage/Object.h"

namespace Dusk {
void Fall(Object& shade);  // a popup closes: its shade stays dark for a moment, and still blocks taps
float Take();              // how dark that shade still is, from 0 to 1; the caller's own shade replaces it
}  // namespace Dusk

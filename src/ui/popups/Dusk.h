// The dark behind popups. It lasts from one to the next: when one closes, its shade stays for a moment, and a popup
// that opens meanwhile takes it over.
#pragma once

#include "engine/stage/Object.h"

namespace Dusk {
void Spread(Object& shade, float wait = 0);  // a popup opens: darkens after so many seconds, but blocks taps at once
void Fall(Object& shade);                    // a popup closes: its shade stays dark for a moment, and still blocks taps
}  // namespace Dusk

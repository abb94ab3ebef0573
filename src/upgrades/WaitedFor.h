// The pans, plates or machine that were too few in the last evening: guests waited for them longer than for all others.
#pragma once

#include "core/state/Remembered.h"

struct KitchenItem;

struct WaitedFor {
    static inline Remembered<const KitchenItem*> item;  // none: no guest waited for long
    static inline Remembered<bool> isKnown;             // there was an evening since the game's start
};

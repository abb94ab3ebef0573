// The pans, plates or machine that were too few in the last evening: guests waited for them longer than for all others.
#pragma once

struct KitchenItem;

struct WaitedFor {
    static inline const KitchenItem* item = nullptr;  // none: no guest waited for long
};

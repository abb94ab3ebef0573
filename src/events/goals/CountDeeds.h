// Counts what the player has done for every trophy and daily goal that core/rules/Deeds.h names for it.
//
//     Deeds::Count(Deed::WatchVideo);
#pragma once

#include "core/rules/Deeds.h"

namespace Deeds {
void Count(Deed deed, int times = 1);
void Break(Deed streak);  // its trophies begin anew
}  // namespace Deeds

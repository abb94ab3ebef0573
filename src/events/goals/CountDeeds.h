// What the player has done counts for every trophy and daily goal that core/rules/Deeds.h names.
//
//     Deeds::Count(Deed::WatchVideo);
#pragma once

#include "core/rules/Deeds.h"

namespace Deeds {
void Count(Deed deed, int times = 1);
}

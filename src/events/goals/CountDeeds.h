// Counts what the player has done for every trophy and daily goal that core/rules/Deeds.h names for it.
//
//     Deeds::Count(Deed::WatchVideo);
#pragma once

#include "core/rules/Deeds.h"

namespace Deeds {
void Count(Deed deed, int number = 1, std::optional<Booster> with = {});  // number: how many, or which round
void Break(Deed streak);  // the streak begins anew; a reward that was reached already can still be collected

template <Deed deed>
void CountOne() {
    Count(deed);
}
}  // namespace Deeds

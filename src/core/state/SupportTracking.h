// Counts what happens in an evening, for the statistics and for what a player reads at its end. The counts are a part
// of the evening's record, and begin with it.
#pragma once

#include "core/state/Pen.h"

inline constexpr struct SupportTracking& SupportTracking = Pen<struct SupportTracking>;

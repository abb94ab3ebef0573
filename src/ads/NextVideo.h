// When the next video for a gem is due: a few minutes after the last one, or tomorrow when the day's videos are used
// up.
#pragma once

#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"

inline const Deadline NextVideo{"reactivatestartVideoEarn1Gem", PreferenceKey::Stays,
                                [] { return WallClock::Now() + 60 * GameSetting.timeDelayWatchAds; },
                                [] { return WallClock::Now().PlusDays(1); }, Deadline::Number};

// When the next video for a gem is due: a few minutes after the last one, or tomorrow when the day's videos are used
// up.
#pragma once

#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"

inline const Deadline NextVideo{"reactivatestartVideoEarn1Gem", PreferenceKey::Stays,
                                [] {
                                    const double minutes = GameSetting.timeDelayWatchAds;
                                    return WallClock::Now() + (GameSetting._isTestMode ? 6 : 60) * minutes;
                                },
                                [] { return WallClock::Now().PlusDays(1); }, Deadline::Number};

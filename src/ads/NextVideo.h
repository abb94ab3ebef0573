// When the next video for a gem is due: a few minutes after the last one, or tomorrow when the day's videos are used
// up.
#pragma once

#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"

inline const Deadline NextVideo{"reactivatestartVideoEarn1Gem", PreferenceKey::Stays,
                                [] {
                                    constexpr double _timeAds = 5;
                                    const double minutes =
                                        GameSetting._isTestMode ? 0.1 * GameSetting.timeDelayWatchAds : _timeAds;
                                    return WallClock::Now() + 60 * minutes;
                                },
                                [] { return WallClock::Now().PlusDays(1); }, Deadline::Number};

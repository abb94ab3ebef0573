// When the next video for a gem is due: a few minutes after the last one, or tomorrow when the day's videos are used
// up.
#pragma once

#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"

inline Stored<std::string> nextVideo{"reactivatestartVideoEarn1Gem", PreferenceKey::Stays};

inline Deadline NextVideo() {
    const DateTime now = WallClock::Now();
    return {nextVideo.key, now + 60 * GameSetting.timeDelayWatchAds, now.PlusDays(1), Deadline::Number};
}

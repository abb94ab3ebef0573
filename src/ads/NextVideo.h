// When the map has another video for a gem: usually in a few minutes, and tomorrow once the day's are seen.
#pragma once

#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"

inline Deadline NextVideo() {
    const DateTime now = WallClock::Now();
    return {"reactivatestartVideoEarn1Gem", now + 60 * GameSetting.timeDelayWatchAds, now.PlusDays(1),
            Deadline::Number};
}

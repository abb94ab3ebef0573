// Shows a video for which the player gets something.
#pragma once

#include "core/support/Answer.h"
#include "engine/stage/Announcement.h"

struct ShowRewardedVideoScript {
    static bool HasRewardedVideoReady();

    // True once it was watched to its end; false when there is none, or when it was closed.
    static void ShowRewardedVideo(Living& asker, Answer<bool> isWatched);
    static inline Announcement<> watched;  // to its end
};

// Shows a video for which the player gets something.
#pragma once

#include "core/support/Answer.h"
#include "engine/stage/Announcement.h"

struct ShowRewardedVideoScript {
    static bool HasRewardedVideoReady();

    // Answers true once the video was watched to its end; false when there is no video, or when the player closed it.
    static void ShowRewardedVideo(Living& asker, Answer<bool> isWatched);
    static inline Announcement<> watched;  // the player has watched a video to its end
};

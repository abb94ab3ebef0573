/*
 * Wraps the asker's answer so that a finished video is announced to all listeners before the asker
 * hears of it.
 */
#include "ads/ShowRewardedVideoScript.h"

#include "ads/InSilence.h"
#include "ads/RewardedVideos.h"

bool ShowRewardedVideoScript::HasRewardedVideoReady() {
    return RewardedVideos::service && RewardedVideos::service->IsReady();
}

void ShowRewardedVideoScript::ShowRewardedVideo(Living& asker, Answer<bool> isWatched) {
    const Answer<bool> answer = AnswerTo<bool>(asker, [hear = std::move(isWatched)](bool toItsEnd) {
        if (toItsEnd) watched();
        hear(toItsEnd);
    });
    // Answers before InSilence is called, so the sound stays untouched when no video plays.
    if (!HasRewardedVideoReady()) return answer(false);
    RewardedVideos::service->Show(InSilence(answer));
}

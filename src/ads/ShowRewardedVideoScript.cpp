#include "ads/ShowRewardedVideoScript.h"

#include "ads/RewardedVideos.h"
#include "ads/Silence.h"
#include "core/state/GameSetting.h"

bool ShowRewardedVideoScript::HasRewardedVideoReady() {
    return RewardedVideos::service && RewardedVideos::service->IsReady();
}

void ShowRewardedVideoScript::ShowRewardedVideo(Living& asker, Answer<bool> isWatched) {
    GameSetting.isNotCloseAds = false;
    const Answer<bool> answer = AnswerTo<bool>(asker, [hear = std::move(isWatched)](bool toItsEnd) {
        GameSetting.isNotCloseAds = toItsEnd;
        hear(toItsEnd);
    });
    if (!HasRewardedVideoReady()) return answer(false);
    RewardedVideos::service->Show(InSilence(answer));
}

#include "ads/ShowRewardedVideoScript.h"

#include "ads/RewardedVideos.h"
#include "ads/Silence.h"
#include "core/state/GameSetting.h"
#include "core/state/Pen.h"

bool ShowRewardedVideoScript::HasRewardedVideoReady() {
    return RewardedVideos::service && RewardedVideos::service->IsReady();
}

void ShowRewardedVideoScript::ShowRewardedVideo(Living& asker, Answer<bool> isWatched) {
    Pen<Offers>.isNotCloseAds = false;
    const Answer<bool> answer = AnswerTo<bool>(asker, [hear = std::move(isWatched)](bool toItsEnd) {
        Pen<Offers>.isNotCloseAds = toItsEnd;
        hear(toItsEnd);
    });
    if (!HasRewardedVideoReady()) return answer(false);
    RewardedVideos::service->Show(InSilence(answer));
}

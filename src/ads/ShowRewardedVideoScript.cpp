#include "ads/ShowRewardedVideoScript.h"

#include "ads/RewardedVideos.h"
#include "core/state/GameSetting.h"
#include "engine/sound/Sounds.h"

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
    // The game is silent meanwhile, and is heard again even if the asker has gone.
    const auto before = std::make_shared<float>(Sounds::Volume());
    Sounds::SetVolume(0);
    RewardedVideos::service->Show([answer, before](bool toItsEnd) {
        if (const float volume = std::exchange(*before, 0); Sounds::Volume() == 0) Sounds::SetVolume(volume);
        answer(toItsEnd);
    });
}

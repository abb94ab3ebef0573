/*
 * Looks for a rewarded video again and again on real time, each look booking the next one through
 * the asker, until a video is ready or the last look ends in a notice.
 */
#include "ui/popups/LookForVideo.h"

#include "ads/ShowRewardedVideoScript.h"
#include "core/screen/Lacks.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/stage/Object.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"

namespace {
// The first look comes at once, so 24 waits of 0.2 seconds make about 4.8 seconds before the
// player gives up hope.
constexpr int kLooks = 25;
constexpr float kLooksEvery = 0.2f;

// The callback is copied into each wait, but asker and sign are held by reference.
void Look(int number, Component& asker, Object& waitingSign, const std::function<void()>& whenReady) {
    const bool isReady = ShowRewardedVideoScript::HasRewardedVideoReady();
    waitingSign.Show(!isReady && number < kLooks);
    if (isReady) whenReady();
    else if (number == kLooks) ShowNotice(LocalizationText::GetText("no-video"));
    else
        asker.After(
            kLooksEvery, [=, &asker, &waitingSign] { Look(number + 1, asker, waitingSign, whenReady); }, Clock::Real);
}
}  // namespace

void LookForVideo(Component& asker, Object& waitingSign, const std::function<void()>& whenReady) {
    if (SkeletonIRVExample::HasInternet()) Look(1, asker, waitingSign, whenReady);
    else PlayerLacks(Lacks::Network);
}

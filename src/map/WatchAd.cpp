/*
 * Pays a gem for a rewarded video and keeps the countdown to the next one up to date. The callback
 * from the video leads through RewardGemForVideo to the gem, the day's count, the new wait and,
 * last, the popup.
 */
#include "map/WatchAd.h"

#include "ads/NextVideo.h"
#include "ads/ShowRewardedVideoScript.h"
#include "ads/VideosOfTheDay.h"
#include "boosters/BuyHeart.h"
#include "core/screen/Lacks.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/storage/TimeUtils.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/Purse.h"
#include "engine/text/Text.h"

void WatchAd::OnStart() {
    VideosOfTheDay::dailySpine();
    Every(0, 0.5f, &WatchAd::ShowWait, Clock::Real);
}

void WatchAd::ShowWait() {
    const double wait = NextVideo.SecondsLeft();
    txtTimeVideo->object.Parent()->Show(wait > 0);
    if (wait > 0) txtTimeVideo->Show(TimeUtils::Countdown(wait, TimeUtils::From::Largest));
}

void WatchAd::WatchVideo() {
    if (isWatching_) return;
    if (!SkeletonIRVExample::HasInternet()) return PlayerLacks(Lacks::Network);
    // CloseIfUsedUp comes first and ends the test when it is true, so the wait and the supply of
    // videos only matter while the day has some left.
    if (VideosOfTheDay::CloseIfUsedUp() || !NextVideo.IsDue() || !ShowRewardedVideoScript::HasRewardedVideoReady())
        return PlayerLacks(Lacks::Video);
    // Set before the video is asked for, so that further taps return at once until the callback
    // clears it.
    isWatching_ = true;
    ShowRewardedVideoScript::ShowRewardedVideo(*this, [this](bool isWatched) {
        isWatching_ = false;
        if (isWatched) RewardGemForVideo();
    });
}

void WatchAd::RewardGemForVideo() {
    // The gem is paid before the popup opens, so closing the popup pays nothing.
    reward1Gem::RewardAdContinues();
    NextVideo.Begin();
    SceneHandle::Open("Prefab/Map/Reward1Gem");
}

void reward1Gem::GiveGem() { Purse::Give({.whisk = 1}, Why::Video); }

void reward1Gem::RewardAdContinues() {
    GiveGem();
    VideosOfTheDay::CountOne();
}

void reward1Gem::ClosedPopupRewardHeart() {
    if (IsClosing()) return;
    Close();
    BuyHeart::GoOnWithLevel();
}

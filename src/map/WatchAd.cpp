#include "map/WatchAd.h"

#include "ads/NextVideo.h"
#include "ads/ShowRewardedVideoScript.h"
#include "boosters/BuyHeart.h"
#include "core/screen/Lacks.h"
#include "core/screen/SceneHandle.h"
#include "core/storage/OnceADay.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "events/goals/CountDeeds.h"
#include "ui/bar/TopBarMap.h"

namespace {
constexpr const char* kCounted = "numberWatchAdsOnMapInDay";
constexpr OnceADay kCountedOn{"day_wacth_ads"};

void ForgetOtherDays() {
    if (kCountedOn.IsDue()) Preferences::DeleteKey(kCounted);
}

bool AreUsedUp() {
    return Preferences::GetInt(kCounted) >= GameSetting.NumberWatchAds || !OnceADay{"dayWatchAdsOnMapInDay"}.IsDue();
}

void EndForToday() {
    const DateTime now = WallClock::Now();
    const int untilMidnight = 24 * 60 - 60 * now.hour - now.minute;
    TopBarMap::saveTimeAdsOnMap(::GameConstan._isTestMode ? 1 : untilMidnight);
}
}  // namespace

// A player who has seen all of the day's videos, and wasn't told so yet, gets one more on coming back.
void WatchAd::dailySpine() {
    ForgetOtherDays();
    const int most = GameSetting.NumberWatchAds;
    if (Preferences::GetInt(kCounted, -1) == most) Preferences::SetInt(kCounted, most - 1);
}

void WatchAd::OnStart() {
    dailySpine();
    Every(0, 0.5f, &WatchAd::ShowWait, Clock::Real);
}

void WatchAd::ShowWait() {
    const auto wait = static_cast<float>(NextVideo().SecondsLeft());
    txtTimeVideo->object.Parent()->Show(wait > 0);
    if (wait > 0)
        txtTimeVideo->Show(wait < 3600 ? GameConstan::convertTime(wait) : GameConstan::convertTimeHourt(wait));
}

void WatchAd::WatchVideo() {
    if (isWatching_) return;
    if (!SkeletonIRVExample::HasInternet()) return PlayerLacks(Lacks::Network);
    ForgetOtherDays();
    const bool isUsedUp = AreUsedUp();
    if (isUsedUp) EndForToday();
    if (isUsedUp || !NextVideo().IsDue() || !ShowRewardedVideoScript::HasRewardedVideoReady())
        return PlayerLacks(Lacks::Video);
    isWatching_ = true;
    ShowRewardedVideoScript::ShowRewardedVideo(*this, [this](bool isWatched) {
        isWatching_ = false;
        if (isWatched) RewardGemForVideo();
    });
}

void WatchAd::RewardGemForVideo() {
    reward1Gem::RewardAdContinues();
    const double minutes = GameSetting.timeDelayWatchAds * (::GameConstan._isTestMode ? 0.1 : 1);
    NextVideo().Begin(WallClock::Now() + 60 * minutes);
    SceneHandle::Open("Prefab/Map/Reward1Gem");
}

void reward1Gem::GiveGem() { Purse::Give({.whisk = 1}, {}); }

void reward1Gem::RewardAdContinues() {
    GiveGem();
    Deeds::Count(Deed::WatchVideo);
    kCountedOn.Note();
    Preferences::SetInt(kCounted, Preferences::GetInt(kCounted) + 1);
}

void reward1Gem::ClosedPopupRewardHeart() {
    if (IsClosing()) return;
    Close();
    BuyHeart::GoOnWithLevel();
}

#include "map/WatchAd.h"

#include <cstdlib>

#include "ads/QuenorAnalyticsManager.h"
#include "ads/ShowRewardedVideoScript.h"
#include "boosters/BuyHeart.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "events/goals/VideoWatched.h"

namespace {
constexpr const char* kCounted = "numberWatchAdsOnMapInDay";
constexpr const char* kCountedOn = "day_wacth_ads";  // days of the month
constexpr const char* kUsedUpOn = "dayWatchAdsOnMapInDay";
constexpr const char* kNextAt = "reactivatestartVideoEarn1Gem";

double SecondsToWait() {
    const auto next = DateTime::FromOleNumber(std::strtod(Preferences::GetString(kNextAt, "0").c_str(), nullptr));
    return next ? *next - WallClock::Now() : 0;
}

void ForgetOtherDays() {
    const int today = WallClock::Now().day;
    if (Preferences::GetInt(kCountedOn) != today) Preferences::DeleteKey(kCounted);
    if (Preferences::GetInt(kUsedUpOn) != today) Preferences::DeleteKey(kUsedUpOn);
}

void GiveGem() {
    GameConstan::AddGem(1, true);
    QuenorAnalyticsManager::Whisk_earning(1);
}

}  // namespace

// Whoever has seen them all, and wasn't told so yet, gets one more on coming back.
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
    const auto wait = static_cast<float>(SecondsToWait());
    txtTimeVideo->object.Parent()->Show(wait > 0);
    if (wait > 0)
        txtTimeVideo->Show(wait < 3600 ? GameConstan::convertTime(wait) : GameConstan::convertTimeHourt(wait));
}

void WatchAd::WatchVideo() {
    if (isWatching_) return;
    if (!SkeletonIRVExample::HasInternet()) return GameSetting.showNoInternetPopup();
    ForgetOtherDays();
    const bool isUsedUp = Preferences::GetInt(kCounted) >= GameSetting.NumberWatchAds || Preferences::HasKey(kUsedUpOn);
    if (isUsedUp) GameSetting.SavetimeShowAds();
    if (isUsedUp || SecondsToWait() > 0 || !ShowRewardedVideoScript::HasRewardedVideoReady())
        return GameSetting.ShowPopupNoRewardAds1();
    isWatching_ = true;
    ShowRewardedVideoScript::ShowRewardedVideo(*this, [this](bool isWatched) {
        isWatching_ = false;
        if (isWatched) RewardGemForVideo();
    });
}

void WatchAd::RewardGemForVideo() {
    reward1Gem::RewardAdContinues();
    const double minutes = GameSetting.timeDelayWatchAds * (::GameConstan._isTestMode ? 0.1 : 1);
    GameData::SetDouble(kNextAt, (WallClock::Now() + 60 * minutes).OleNumber());
    SceneHandle::Open("Prefab/Map/Reward1Gem");
}

void reward1Gem::RewardAdContinues() {
    GiveGem();
    CountWatchedVideo(true);
    Preferences::SetInt(kCountedOn, WallClock::Now().day);
    Preferences::SetInt(kCounted, Preferences::GetInt(kCounted) + 1);
}

void reward1Gem::ClosedPopupRewardHeart() {
    if (IsClosing()) return;
    Close();
    BuyHeart::GoOnWithLevel();
}

void watchVideoForEarn::OnStart() {
    isHeart_ = std::exchange(::GameConstan.isHeartReward, false);
    Show(isHeart_ ? "heart" : "gem", 1);
}

void watchVideoForEarn::ClosedPopup() {
    if (IsClosing()) return;
    Close();
    if (isHeart_) GameConstan::AddHeart(1);
    else GiveGem();
    BuyHeart::GoOnWithLevel();
}

/*
 * Shows the balances above the map and decides whether hearts are counted or endless.
 * CheckInfiniteHeart runs on a repeating real-time timer and chooses the state from the clock and
 * the stored end time. It hands over to ShowEndless or ShowCounted, which swap the two sets of
 * parts. While hearts are counted, updateHeart fills in their number and OnFrame keeps the
 * countdown current from the time that TimerHeart holds.
 */
#include "map/TopBarMap.h"

#include <algorithm>

#include "boosters/TimerHeart.h"
#include "core/sound/SoundManager.h"
#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr double kMostEndless = 24 * 60 * 60;
constexpr const char* kEndless = "TIME_INFINITE_HEART";

DateTime EndOfFreeHour(const DateTime& now) { return now.At(17, 59, 59); }
// The start belongs to the hour and the end does not, so it lasts exactly 3600 seconds. At
// 17:30:00 there are 1799 left.
bool IsFreeHour(const DateTime& now) { return now >= now.At(16, 59, 59) && now < EndOfFreeHour(now); }
}  // namespace

void TopBarMap::OnStart() {
    coins_.shown = GameConstan::GetCoin();
    gems_.shown = GameConstan::GetGem();
    txtCoins->Show(coins_.shown);
    txtGems->Show(gems_.shown);
    updateHeart();
    OnStartCountDown();
    CheckInfiniteHeart();
}

void TopBarMap::updateCoinGem() {
    CountTo(GameConstan::GetCoin(), coins_, *txtCoins, *imgCoin);
    CountTo(GameConstan::GetGem(), gems_, *txtGems, *imgGem);
}

void TopBarMap::CountTo(int balance, Purse& purse, Text& text, Object& icon) {
    if (purse.shown == balance) return;
    // The old count has to stop first, or two tweens would write the same number. The new one
    // starts from the number last drawn, so a change halfway through goes on without a jump.
    purse.counting.Stop();
    purse.counting = Tween::Count(*this, purse.shown, balance, 1, [&purse, &text](int number) {
                         purse.shown = number;
                         text.Show(number);
                     }).Real();
    Tween::Scales(icon, {{{1.2f, 1.2f}, 0.12f}, {{1, 1}, 0.3f, Ease::OutBack}}, Clock::Real);
}

void TopBarMap::updateHeart() {
    const int hearts = GameConstan::GetHeart();
    txtHeart->Show(hearts);
    const bool isFull = hearts >= ::GameConstan.maxHeart;
    addHeart->Show(!isFull && !TimerHeart::CanInfiniteHeart());
    // No countdown has -1 seconds, so OnFrame writes the time again even if the second is the same
    // as before. Otherwise the words for full hearts could stay in its place.
    shownSeconds_ = -1;
    if (isFull) {
        TimerHeart::isCoutingTimer = false;
        TimerHeart::timeLeft = 0;
        txtTimeHeart->Show(LocalizationText::GetText("804"));
    } else if (TimerHeart::timeLeft <= 0) {
        TimerHeart::FixTimeLeft();
    }
}

void TopBarMap::OnFrame() {
    const int seconds = static_cast<int>(TimerHeart::timeLeft);
    // The text is only written when the whole second changes: 12.9 and 12.1 both count as 12.
    if (!TimerHeart::isCoutingTimer || seconds == shownSeconds_) return;
    shownSeconds_ = seconds;
    txtTimeHeart->Show(GameConstan::convertTime(static_cast<float>(seconds)));
}

void TopBarMap::ShowBuyHeart() {
    if (GameConstan::GetHeart() >= ::GameConstan.maxHeart || !buyHeart) return;
    PlaySoundOf(&SoundManager::SoundButtonClick);
    buyHeart->Show();
}

int TopBarMap::TotalTimeHeartLeft() {
    const DateTime now = WallClock::Now();
    return IsFreeHour(now) ? static_cast<int>(EndOfFreeHour(now) - now) : 0;
}

void TopBarMap::saveTimeAdsOnMap(int minutes) {
    const DateTime now = WallClock::Now();
    GameData::SetDouble("startVideoEarn1Gem", now.OleNumber());
    // A DateTime takes seconds, so 30 minutes are added as 1800.
    GameData::SetDouble("reactivatestartVideoEarn1Gem", (now + 60.0 * minutes).OleNumber());
    Preferences::SetInt("show ads VideoEarn1Gem", 1);
    Preferences::SetInt("dayWatchAdsOnMapInDay", now.day);
    Preferences::DeleteKey("day_wacth_ads");
    Preferences::DeleteKey("numberWatchAdsOnMapInDay");
}

void TopBarMap::OnStartCountDown() {
    // A second call finds the timer waiting and does not start another.
    if (!IsWaiting(&TopBarMap::CheckInfiniteHeart)) Every(0, 0.8f, &TopBarMap::CheckInfiniteHeart, Clock::Real);
}

void TopBarMap::CheckInfiniteHeart() {
    const DateTime now = WallClock::Now();
    // A missing or unreadable end time falls back to now, which leaves 0 seconds and so no endless
    // hearts.
    const double left = DateTime::Parse(Preferences::GetString(kEndless)).value_or(now) - now;
    // Only the stored end is shortened here; left keeps its old value, so the display below is
    // capped once more.
    if (left > kMostEndless) DataSyncUtils::SetString(kEndless, (now + kMostEndless).Text());
    const double toFreeEnd = EndOfFreeHour(now) - now;
    // With two hours of their own at 17:30:00, the player has 7200 seconds against 1799, so their
    // own time is shown instead of the free hour.
    stopTimeDaily = left > toFreeEnd;
    if (IsFreeHour(now) && !stopTimeDaily) {
        TimerHeart::heartInfinite = HEART_INFINITE::FREE_HOUR;
        return ShowEndless(toFreeEnd);
    }
    if (left > 0) {
        TimerHeart::heartInfinite = HEART_INFINITE::FREE_BY_IAP;
        return ShowEndless(std::min(left, kMostEndless));
    }
    TimerHeart::heartInfinite = HEART_INFINITE::NONE;
    // Getting here means no time is left, so the stored end has passed or could not be read.
    if (Preferences::HasKey(kEndless)) DataSyncUtils::DeleteKey(kEndless);
    ShowCounted();
}

void TopBarMap::ShowEndless(double seconds) {
    count = GameConstan::convertTimeHourt(static_cast<float>(seconds));
    txtTimeInfinite->Show(count);
    countDownInfinite->Show();
    imgInfinite->Show();
    Heart->Hide();
    txtTimeHeart->object.Hide();
    addHeart->Hide();
}

void TopBarMap::ShowCounted() {
    // A visible Heart means the counted parts are already in place, so the repeated check costs
    // nothing; the rest runs only on the way back from endless hearts.
    if (Heart->IsShown()) return;
    countDownInfinite->Hide();
    imgInfinite->Hide();
    Heart->Show();
    txtTimeHeart->object.Show();
    updateHeart();
}

// The words are on the popup that tells of them; here a new language changes "All full".
void TopBarMap::OnUpdateInfiniteHeart() { updateHeart(); }

#include "core/wallet/TimerHeart.h"

#include <algorithm>
#include <cmath>

#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/WalletNews.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"

namespace {
int Missing() {
    const int hearts = GameConstan::GetHeart();
    return GameConstan.maxHeart - hearts;
}

constexpr int kMostEndless = 24 * 60 * 60;
constexpr const char* kEndless = "TIME_INFINITE_HEART";
constexpr double kLongestFrame = 2;  // seconds

DateTime EndOfFreeHour(const DateTime& now) { return now.At(17, 59, 59); }
bool IsFreeHour(const DateTime& now) { return now >= now.At(16, 59, 59) && now < EndOfFreeHour(now); }
DateTime EndOfEndless(const DateTime& now) { return DateTime::Parse(Preferences::GetString(kEndless)).value_or(now); }
}  // namespace

// How far the next heart has come, and when that was.
void TimerHeart::Save() {
    if (Missing() <= 0) return;
    Preferences::SetString("disAbleTimeHeart", countedUntil_.Text());
    Preferences::SetFloat("timeCountHeart", isCoutingTimer ? timeCoutHeart - timeLeft : 0);
}

// A device that slept with the window open tells nobody: its clock has just jumped.
void TimerHeart::FollowClock() {
    const DateTime now = WallClock::Now();
    if (isCoutingTimer && now - countedUntil_ > kLongestFrame) {
        Save();
        updateState();
    }
    countedUntil_ = now;
}

void TimerHeart::OnStart() {
    intance = *this;
    Preferences::SetInt("BoostShopHeart", 1);  // everybody has room for five hearts
    updateState();
    Every(0, 5, &TimerHeart::SaveTime);
}

void TimerHeart::updateState() {
    const int missing = Missing();
    isCoutingTimer = missing > 0;
    timeLeft = 0;
    if (!isCoutingTimer) return;
    const DateTime now = countedUntil_ = WallClock::Now();
    const double away = now - DateTime::Parse(Preferences::GetString("disAbleTimeHeart")).value_or(now);
    // A clock that was set back takes nothing away, and lets nobody wait for longer than one whole heart.
    const double waited = std::max(away, 0.0) + std::max(0.0f, Preferences::GetFloat("timeCountHeart"));
    const int back = static_cast<int>(std::min(std::floor(waited / timeCoutHeart), static_cast<double>(missing)));
    GameConstan::AddHeart(back);
    isCoutingTimer = back < missing;
    if (isCoutingTimer) timeLeft = static_cast<float>(timeCoutHeart * (back + 1) - waited);
    Save();
}

void TimerHeart::FixTimeLeft() {
    isCoutingTimer = true;
    timeLeft = timeCoutHeart;
    countedUntil_ = WallClock::Now();
}

void TimerHeart::Sub_1Heart() {
    isHeartAnimation = !CanInfiniteHeart();
    if (CanInfiniteHeart()) return;
    FollowClock();
    const bool wereAllThere = Missing() == 0;
    GameConstan::AddHeart(-1);
    if (wereAllThere) FixTimeLeft();
    isCoutingTimer = true;
    Save();
}

bool TimerHeart::HasHeart() { return GameConstan::GetHeart() > 0 || CanInfiniteHeart(); }

void TimerHeart::OnSetInfiniteHeart(bool isStarterPack) {
    constexpr int kEach = 30 * 60;
    const DateTime now = WallClock::Now();
    const DateTime latest = now + kMostEndless;
    DateTime end = latest;
    if (!isStarterPack) {
        // What is bought in the free hour begins when that is over.
        const bool isFreeHour = heartInfinite == HEART_INFINITE::FREE_HOUR;
        const int free = isFreeHour ? TotalTimeHeartLeft() : 0;
        end = std::min(std::max(EndOfEndless(now), now) + (kEach + free), latest);
        if (isFreeHour) stopTimeDaily = true;
    }
    DataSyncUtils::SetString(kEndless, end.Text());
    iapBuyType = isStarterPack ? IAP_BUY_TYPE::STARTERPACK : IAP_BUY_TYPE::NORMAL;
    WalletNews.heartsChanged();
}

double TimerHeart::CheckInfiniteHeart() {
    const DateTime now = WallClock::Now();
    const double left = EndOfEndless(now) - now;
    if (left > kMostEndless) DataSyncUtils::SetString(kEndless, (now + kMostEndless).Text());
    const double toFreeEnd = EndOfFreeHour(now) - now;
    stopTimeDaily = left > toFreeEnd;
    if (IsFreeHour(now) && !stopTimeDaily) {
        heartInfinite = HEART_INFINITE::FREE_HOUR;
        return toFreeEnd;
    }
    heartInfinite = left > 0 ? HEART_INFINITE::FREE_BY_IAP : HEART_INFINITE::NONE;
    if (left <= 0 && Preferences::HasKey(kEndless)) DataSyncUtils::DeleteKey(kEndless);
    return std::clamp<double>(left, 0, kMostEndless);
}

int TimerHeart::TotalTimeHeartLeft() {
    const DateTime now = WallClock::Now();
    return IsFreeHour(now) ? static_cast<int>(EndOfFreeHour(now) - now) : 0;
}

void TimerHeart::SaveTime() {
    FollowClock();
    Save();
}

void TimerHeart::OnFrame() {
    if (!isCoutingTimer) return;
    FollowClock();
    if (timeLeft > 0) {
        timeLeft = std::max(timeLeft - Time::delta, 0.0f);
        return;
    }
    if (!isCoutingTimer) return;
    GameConstan::AddHeart(1);
    if (Missing() > 0) FixTimeLeft();
    else isCoutingTimer = false;
    Save();
}

void TimerHeart::OnAway(bool away) {
    if (away) SaveTime();
    else updateState();
}

/*
 * Runs one wait at a time for the next missing heart. OnFrame counts it down and adds the heart,
 * while Save stores the moment and how much of the wait has passed. After an absence updateState
 * works out from these two values how many hearts came back. The endless hearts of a purchase are
 * kept apart, as a stored end time.
 */
#include "boosters/TimerHeart.h"

#include <algorithm>
#include <cmath>

#include "boosters/HeartAnimationControl.h"
#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "map/TopBarMap.h"
#include "store/ShopManager.h"

namespace {
int Missing() {
    const int hearts = GameConstan::GetHeart();
    return GameConstan.maxHeart - hearts;
}

// How far the next heart has come, and when that was.
void Save() {
    if (Missing() <= 0) return;
    Preferences::SetString("disAbleTimeHeart", WallClock::Now().Text());
    Preferences::SetFloat("timeCountHeart", TimerHeart::timeCoutHeart - TimerHeart::timeLeft);
}
}  // namespace

void TimerHeart::OnStart() {
    intance = *this;
    Preferences::SetInt("BoostShopHeart", 1);  // everybody has room for five hearts
    // This has to come before the first SaveTime, which would overwrite the stored moment and so
    // lose the time away.
    updateState();
    Every(0, 5, &TimerHeart::SaveTime);
}

void TimerHeart::updateState() {
    const int missing = Missing();
    isCoutingTimer = missing > 0;
    timeLeft = 0;
    if (!isCoutingTimer) return;
    const DateTime now = WallClock::Now();
    // A moment that is missing or can't be read counts as now, so only the stored part of the wait
    // is left.
    const double away = now - DateTime::Parse(Preferences::GetString("disAbleTimeHeart")).value_or(now);
    // A clock that was set back takes nothing away, and lets nobody wait for longer than one whole heart.
    const double waited = std::max(away, 0.0) + Preferences::GetFloat("timeCountHeart");
    // With three hearts missing and 4000 seconds waited, two come back and the third is 1800 * 3 -
    // 4000 = 1400 seconds away. The limit is applied before the cast, so a huge absence can't
    // overflow the int.
    const int back = static_cast<int>(std::min(std::floor(waited / timeCoutHeart), static_cast<double>(missing)));
    GameConstan::AddHeart(back);
    isCoutingTimer = back < missing;
    if (isCoutingTimer) timeLeft = static_cast<float>(timeCoutHeart * (back + 1) - waited);
    Save();
}

void TimerHeart::FixTimeLeft() {
    isCoutingTimer = true;
    timeLeft = timeCoutHeart;
}

void TimerHeart::Sub_1Heart() {
    HeartAnimationControl::isHeartAnimation = !CanInfiniteHeart();
    if (CanInfiniteHeart()) return;
    const bool wereAllThere = Missing() == 0;
    GameConstan::AddHeart(-1);
    // Only the first lost heart starts a fresh wait; a further one leaves the running wait as it
    // is.
    if (wereAllThere) FixTimeLeft();
    isCoutingTimer = true;
    Save();
}

bool TimerHeart::HasHeart() { return GameConstan::GetHeart() > 0 || CanInfiniteHeart(); }

void TimerHeart::OnSetInfiniteHeart(bool isStarterPack) {
    constexpr int kEach = 30 * 60;
    constexpr int kMost = 24 * 60 * 60;
    const DateTime now = WallClock::Now();
    const DateTime latest = now + kMost;
    DateTime end = latest;
    if (!isStarterPack) {
        // What is bought in the free hour begins when that is over.
        const bool isFreeHour = heartInfinite == HEART_INFINITE::FREE_HOUR;
        const int free = isFreeHour ? TopBarMap::TotalTimeHeartLeft() : 0;
        const DateTime before = DateTime::Parse(Preferences::GetString("TIME_INFINITE_HEART")).value_or(now);
        // A purchase adds to what is left: with ten minutes to go, the new end is forty minutes
        // from now, but never more than a day.
        end = std::min(std::max(before, now) + (kEach + free), latest);
        if (isFreeHour) TopBarMap::stopTimeDaily = true;
    }
    DataSyncUtils::SetString("TIME_INFINITE_HEART", end.Text());
    ShopManager::iapBuyType = isStarterPack ? IAP_BUY_TYPE::STARTERPACK : IAP_BUY_TYPE::NORMAL;
    if (TopBarMap::instance) TopBarMap::instance->OnStartCountDown();
}

void TimerHeart::SaveTime() { Save(); }

void TimerHeart::OnFrame() {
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

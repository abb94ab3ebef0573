#include "core/wallet/TimerHeart.h"

#include <algorithm>
#include <cmath>

#include "core/state/GameSetting.h"
#include "core/state/NotificationsAreStale.h"
#include "core/storage/Deadline.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"

namespace {
constexpr double kLongestFrame = 2;  // seconds

// How long the player had waited for the next heart, in seconds, and when that was.
Stored<float> waited{"timeCountHeart", PreferenceKey::Stays};
Stored<std::string> waitedUntil{"disAbleTimeHeart", PreferenceKey::Stays};
}  // namespace

int TimerHeart::Missing() { return GameConstan::maxHeart() - GameConstan::GetHeart(); }

int TimerHeart::ForSale() { return CanInfiniteHeart() ? 0 : std::max(Missing(), 0); }

bool TimerHeart::BuyAll() {
    if (!Purse::Pay(GameSetting.priceAllHearts, Why::AllHearts)) return false;
    Purse::Give({.hearts = GameConstan::maxHeart()}, Why::AllHearts);
    return true;
}

bool TimerHeart::LosesFirst() { return isHeartAnimation && !GameConstan::Knows(Feature::LostHeart); }

void TimerHeart::Save() {
    if (Missing() <= 0) return;
    waitedUntil = countedUntil_->Text();
    waited = isCoutingTimer() ? timeCoutHeart - timeLeft : 0;
}

// The clock has jumped: the player has set it, or the device has slept with the game open.
void TimerHeart::FollowClock() {
    const DateTime now = WallClock::Now();
    if (std::abs(now - countedUntil_) > kLongestFrame) {
        Save();
        updateState();
    }
    countedUntil_ = now;
}

void TimerHeart::OnStart() {
    intance = *this;
    GameConstan::hasRoomForFive = true;
    updateState();
    Every(0, 5, &TimerHeart::SaveTime);
}

void TimerHeart::updateState() {
    Deadline::FollowClock();
    const DateTime now = countedUntil_ = WallClock::Now();
    const int missing = Missing();
    timeLeft = 0;
    if (missing <= 0) return;
    const double away = now - StoredDate(waitedUntil.key).value_or(now);
    // A clock that was set back takes nothing away, and no heart takes longer than usual.
    const double inAll = std::max(away, 0.0) + std::max(0.0f, waited.Get());
    const int back = static_cast<int>(std::min(std::floor(inAll / timeCoutHeart), static_cast<double>(missing)));
    Purse::Change({.hearts = back}, Why::HeartGrownBack);
    if (Missing() > 0) timeLeft = static_cast<float>(timeCoutHeart * (back + 1) - inAll);
    Save();
}

void TimerHeart::FollowPurse() {
    if (Missing() <= 0) timeLeft = 0;
    if (Missing() <= 0 || isCoutingTimer()) return;
    timeLeft = timeCoutHeart;
    countedUntil_ = WallClock::Now();
}

void TimerHeart::Sub_1Heart() {
    isHeartAnimation = !CanInfiniteHeart();
    if (CanInfiniteHeart()) return;
    FollowClock();
    Purse::Change({.hearts = -1}, Why::HeartLost);
    FollowPurse();
    Save();
}

bool TimerHeart::HasHeart() { return GameConstan::GetHeart() > 0 || CanInfiniteHeart(); }

void TimerHeart::OnSetInfiniteHeart(bool isStarterPack) {
    constexpr int kEach = 30 * 60;
    iapBuyType = isStarterPack ? IAP_BUY_TYPE::STARTERPACK : IAP_BUY_TYPE::NORMAL;
    Purse::Give({.infiniteHeart = isStarterPack ? kDay : kEach}, Why::Money, false);
}

void TimerHeart::SaveTime() {
    FollowClock();
    Save();
    ForgetIfOver();
}

// A pause stops the level, not the hearts.
void TimerHeart::OnFrame() {
    FollowPurse();
    FollowClock();
    if (!isCoutingTimer()) return;
    timeLeft = std::max(timeLeft - Time::realDelta, 0.0f);
    if (isCoutingTimer()) return;
    Purse::Change({.hearts = 1}, Why::HeartGrownBack);
    FollowPurse();  // the next heart is on its way
    Save();
}

void TimerHeart::OnAway(bool away) {
    if (away) return SaveTime();
    updateState();
    NotificationsAreStale();
}

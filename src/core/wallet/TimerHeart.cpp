#include "core/wallet/TimerHeart.h"

#include <algorithm>
#include <cmath>

#include "core/state/NotificationsAreStale.h"
#include "core/state/Pen.h"
#include "core/storage/Deadline.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/WalletNews.h"

namespace {
constexpr int kDay = 24 * 60 * 60;
constexpr double kLongestFrame = 2;  // seconds

// How long the player had waited for the next heart, in seconds, and when that was.
Stored<float> waited{"timeCountHeart", PreferenceKey::Stays};
Stored<std::string> waitedUntil{"disAbleTimeHeart", PreferenceKey::Stays};

// Presents of endless hearts add up to a day, and no more.
Deadline Endless() { return {"TIME_INFINITE_HEART", WallClock::Now() + kDay}; }
}  // namespace

int TimerHeart::Missing() { return GameConstan::maxHeart() - GameConstan::GetHeart(); }

int TimerHeart::ForSale() { return CanInfiniteHeart() ? 0 : std::max(Missing(), 0); }

bool TimerHeart::BuyAll() {
    if (!Purse::Pay({.whisk = GameSetting.priceAllHearts}, {})) return false;
    Purse::Give({.hearts = GameConstan::maxHeart()}, {});
    return true;
}

bool TimerHeart::LosesFirst() { return isHeartAnimation && !GameConstan::Knows(Feature::LostHeart); }

void TimerHeart::Save() {
    if (Missing() <= 0) return;
    waitedUntil = countedUntil_->Text();
    waited = isCoutingTimer() ? timeCoutHeart - timeLeft : 0;
}

// A device that has slept with the game open doesn't say so: its clock has just jumped.
void TimerHeart::FollowClock() {
    const DateTime now = WallClock::Now();
    if (isCoutingTimer() && now - countedUntil_ > kLongestFrame) {
        Save();
        updateState();
    }
    countedUntil_ = now;
}

void TimerHeart::OnStart() {
    intance = *this;
    hasRoomForFive = true;
    updateState();
    Every(0, 5, &TimerHeart::SaveTime);
}

void TimerHeart::updateState() {
    const int missing = Missing();
    timeLeft = 0;
    if (missing <= 0) return;
    const DateTime now = countedUntil_ = WallClock::Now();
    const double away = now - StoredDate(waitedUntil.key).value_or(now);
    // A clock that was set back takes nothing away, and no heart takes longer than usual.
    const double inAll = std::max(away, 0.0) + std::max(0.0f, waited.Get());
    const int back = static_cast<int>(std::min(std::floor(inAll / timeCoutHeart), static_cast<double>(missing)));
    GameConstan::AddHeart(back);
    if (isCoutingTimer()) timeLeft = static_cast<float>(timeCoutHeart * (back + 1) - inAll);
    Save();
}

void TimerHeart::FollowPurse() {
    if (Missing() <= 0) timeLeft = 0;
    else if (!isCoutingTimer()) FixTimeLeft();
}

void TimerHeart::FixTimeLeft() {
    timeLeft = timeCoutHeart;
    countedUntil_ = WallClock::Now();
}

void TimerHeart::Sub_1Heart() {
    isHeartAnimation = !CanInfiniteHeart();
    if (CanInfiniteHeart()) return;
    FollowClock();
    GameConstan::AddHeart(-1);
    Save();
}

// All players have endless hearts from five to six in the afternoon.
int TimerHeart::TotalTimeHeartLeft() {
    const DateTime now = WallClock::Now();
    const double left = now.At(17, 59, 59) - now;
    return now >= now.At(16, 59, 59) && left > 0 ? static_cast<int>(left) : 0;
}

int TimerHeart::SecondsEndless() {
    return std::max({static_cast<int>(Endless().SecondsLeft()), TotalTimeHeartLeft(), 0});
}

HEART_INFINITE TimerHeart::heartInfinite() {
    const double own = Endless().SecondsLeft();
    const int free = TotalTimeHeartLeft();
    if (free > 0 && own <= free) return HEART_INFINITE::FREE_HOUR;
    return own > 0 ? HEART_INFINITE::FREE_BY_IAP : HEART_INFINITE::NONE;
}

bool TimerHeart::HasHeart() { return GameConstan::GetHeart() > 0 || CanInfiniteHeart(); }

void TimerHeart::OnAddSeconds(int seconds) {
    const DateTime now = WallClock::Now();
    const DateTime from = std::max(Endless().Date().value_or(now), now);
    const int free = heartInfinite() == HEART_INFINITE::FREE_HOUR ? TotalTimeHeartLeft() : 0;  // uses up no present
    Endless().Begin(std::min(from + free + seconds, Endless().end));
    WalletNews.heartsChanged();
}

void TimerHeart::OnSetSeconds(int seconds) {
    Endless().Begin(WallClock::Now() + seconds);
    WalletNews.heartsChanged();
}

void TimerHeart::OnSetInfiniteHeart(bool isStarterPack) {
    constexpr int kEach = 30 * 60;
    iapBuyType = isStarterPack ? IAP_BUY_TYPE::STARTERPACK : IAP_BUY_TYPE::NORMAL;
    Purse::Give({.infiniteHeart = isStarterPack ? kDay : kEach}, {});
}

void TimerHeart::SaveTime() {
    FollowClock();
    Save();
    if (Endless().IsOver()) Endless().Forget();
}

// A pause stops the level, not the hearts.
void TimerHeart::OnFrame() {
    if (isCoutingTimer()) FollowClock();
    if (!isCoutingTimer()) return;
    timeLeft = std::max(timeLeft - Time::realDelta, 0.0f);
    if (isCoutingTimer()) return;
    GameConstan::AddHeart(1);  // and the next one is on its way
    Save();
}

void TimerHeart::OnAway(bool away) {
    if (away) return SaveTime();
    updateState();
    NotificationsAreStale();
}

#include "core/wallet/EndlessHearts.h"

#include <algorithm>

#include "core/storage/Deadline.h"

namespace {
// Presents of endless hearts add up to a day, and no more.
DateTime InADay() { return WallClock::Now() + EndlessHearts::kDay; }
const Deadline kEndless{"TIME_INFINITE_HEART", PreferenceKey::Travels, InADay};
}  // namespace

// All players have endless hearts from five to six in the afternoon.
int EndlessHearts::TotalTimeHeartLeft() {
    const DateTime now = WallClock::Now();
    const double left = now.At(17, 59, 59) - now;
    return now >= now.At(16, 59, 59) && left > 0 ? static_cast<int>(left) : 0;
}

int EndlessHearts::SecondsEndless() {
    return std::max({static_cast<int>(kEndless.SecondsLeft()), TotalTimeHeartLeft(), 0});
}

HEART_INFINITE EndlessHearts::heartInfinite() {
    const double own = kEndless.SecondsLeft();
    const int free = TotalTimeHeartLeft();
    if (free > 0 && own <= free) return HEART_INFINITE::FREE_HOUR;
    return own > 0 ? HEART_INFINITE::FREE_BY_IAP : HEART_INFINITE::NONE;
}

void EndlessHearts::OnAddSeconds(int seconds) {
    const DateTime now = WallClock::Now();
    const DateTime from = std::max(kEndless.Date().value_or(now), now);
    const int free = heartInfinite() == HEART_INFINITE::FREE_HOUR ? TotalTimeHeartLeft() : 0;  // uses up no present
    kEndless.Begin(std::min(from + free + seconds, InADay()));
}

void EndlessHearts::OnSetSeconds(int seconds) { kEndless.Begin(WallClock::Now() + seconds); }

void EndlessHearts::ForgetIfOver() {
    if (kEndless.IsOver()) kEndless.Forget();
}

#include "events/wheel/WheelDay.h"

#include "core/storage/Deadline.h"

namespace {
constexpr double kDay = 24 * 60 * 60;

Stored<std::string> lastSpin{"WheelDate", PreferenceKey::Travels};

Deadline Next() { return {.key = WheelDay::next.key, .end = WallClock::Now() + kDay, .form = Deadline::Number}; }
}  // namespace

bool WheelDay::HasSpun() { return StoredDate(lastSpin.key).has_value(); }

bool WheelDay::IsDue() { return !HasSpun() || SecondsLeft() < 0; }

double WheelDay::SecondsLeft() { return Next().SecondsLeft(); }

void WheelDay::saveTime() {
    Deadline{.key = lastSpin.key, .end = WallClock::Now(), .form = Deadline::Number}.Begin();
    Next().Begin();
}

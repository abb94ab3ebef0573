#include "events/wheel/WheelDay.h"

#include "core/storage/Deadline.h"

namespace {
constexpr double kDay = 24 * 60 * 60;

Deadline Next() { return {.key = "WheelTime", .end = WallClock::Now() + kDay, .form = Deadline::Number}; }
}  // namespace

bool WheelDay::HasSpun() { return StoredDate("WheelDate").has_value(); }

bool WheelDay::IsDue() { return !HasSpun() || SecondsLeft() < 0; }

double WheelDay::SecondsLeft() { return Next().SecondsLeft(); }

void WheelDay::saveTime() {
    Deadline{.key = "WheelDate", .end = WallClock::Now(), .form = Deadline::Number}.Begin();
    Next().Begin();
}

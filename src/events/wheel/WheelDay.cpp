/*
 * Stores the moment of the last spin and a deadline 24 hours after it; a player who has never spun
 * is due at once, whatever the deadline says.
 */
#include "events/wheel/WheelDay.h"

#include <fmt/format.h>

namespace {
Stored<std::string> lastSpin{"WheelDate", PreferenceKey::Travels};

DateTime InADay() { return WallClock::Now() + 24 * 60 * 60; }
}  // namespace

const Deadline WheelDay::next{"WheelTime", PreferenceKey::Travels, InADay, InADay, Deadline::Number};

bool WheelDay::HasSpun() { return StoredDate(lastSpin.key).has_value(); }

bool WheelDay::IsDue() { return !HasSpun() || next.SecondsLeft() < 0; }

void WheelDay::saveTime() {
    lastSpin = fmt::format("{}", WallClock::Now().OleNumber());
    next.Begin();
}

#include "events/wheel/WheelDay.h"

#include <charconv>

#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"

namespace {
constexpr double kDay = 24 * 60 * 60;

std::optional<DateTime> Stored(const char* key) {
    const std::string text = Preferences::GetString(key);
    double number = 0;
    if (std::from_chars(text.data(), text.data() + text.size(), number).ec != std::errc{}) return {};
    return DateTime::FromOleNumber(number);
}

void Store(const char* key, const DateTime& moment) {
    DataSyncUtils::SetString(key, GameData::DoubleToString(moment.OleNumber()));
}
}  // namespace

bool WheelDay::HasSpun() { return Stored("WheelDate").has_value(); }

bool WheelDay::IsDue() { return !HasSpun() || SecondsLeft() < 0; }

double WheelDay::SecondsLeft() {
    const DateTime now = WallClock::Now();
    const auto next = Stored("WheelTime");
    if (next && *next - now < kDay + 1) return *next - now;
    Store("WheelTime", now + kDay);
    return kDay;
}

void WheelDay::saveTime() {
    Store("WheelDate", WallClock::Now());
    Store("WheelTime", WallClock::Now() + kDay);
}

#include "core/storage/OnceADay.h"

#include "core/storage/Deadline.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"

namespace {
constexpr int kDaysOfMonth = 31;

bool IsText(std::string_view key) {
    const PreferenceKey* known = PreferenceKeys::Find(key);
    return known && std::holds_alternative<std::string_view>(known->first);
}
}  // namespace

bool OnceADay::IsDue() const {
    const DateTime now = WallClock::Now();
    if (IsText(key)) {
        const auto last = StoredDate(key);
        return !last || last->DayNumber() != now.DayNumber();
    }
    const int last = Preferences::GetInt(key);
    const bool isOldForm = last <= kDaysOfMonth;  // the same number comes again after a month
    return last != (isOldForm ? now.day : now.DayNumber());
}

void OnceADay::Note() const {
    const DateTime now = WallClock::Now();
    if (IsText(key)) Deadline{std::string(key), now}.Begin();
    else Preferences::SetInt(key, now.DayNumber());
}

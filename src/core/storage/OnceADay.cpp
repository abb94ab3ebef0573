/*
 * Compares the day under the key with today's by the wall clock; Note writes the form the
 * declaration chose, and IsDue reads it back.
 */
#include "core/storage/OnceADay.h"

#include "core/storage/Deadline.h"

namespace {
constexpr int kDaysOfMonth = 31;

bool IsText(const StoredKey& its) { return std::holds_alternative<std::string_view>(its.about.first); }
}  // namespace

bool OnceADay::IsDue() const {
    const DateTime now = WallClock::Now();
    if (IsText(*this)) {
        const auto day = StoredDate(key);
        return !day || day->DayNumber() != now.DayNumber();
    }
    const int day = Preferences::GetInt(key);
    const bool isOldForm = day <= kDaysOfMonth;  // older saves have the day of the month, which comes again
    // A stored 14 means not due on the 14th of any month, until Note overwrites it.
    return day != (isOldForm ? now.day : now.DayNumber());
}

void OnceADay::Note() const {
    const DateTime now = WallClock::Now();
    if (IsText(*this)) Preferences::SetString(key, now.Text());
    else Preferences::SetInt(key, now.DayNumber());
}

/*
 * Works out moments and waits from the player's clock, with the waits in minutes, and moves a
 * daily hour that has passed to tomorrow.
 */
#include "reserve/SpareTimes.h"

namespace {
double MinutesUntil(const DateTime& moment) { return (moment - WallClock::Now()) / 60; }

double MinutesUntilNext(int hour, int minute, int second) {
    const DateTime today = WallClock::Now().At(hour, minute, second);
    // At 17:00 sharp, 16:56:59 is over, so the wait runs to tomorrow: about 1437 minutes, not
    // minus 3.
    return MinutesUntil(SpareTimes::IsPastDay(today) ? today.PlusDays(1) : today);
}
}  // namespace

DateTime SpareTimes::OnGetDateTimeByKey(std::string_view strDate) {
    return DateTime::Parse(strDate).value_or(WallClock::Now());
}

DateTime SpareTimes::OnGetTimePNQuestWeekend() {
    constexpr int kFriday = 5;
    // The search starts from tomorrow, so today is never the answer, even on a Friday.
    return TimeUtils::GetNextWeekday(WallClock::Now().PlusDays(1), kFriday).At(6, 59, 59);
}

bool SpareTimes::IsPassedTimeSaleBoost() { return !TimeUtils::OnGetTimeRotationalSaleIAP().IsDue(); }

double SpareTimes::OnGetMinutes(const DateTime& date, int hours, int minutes, int seconds) {
    // Unlike MinutesUntilNext, this goes below 0 once the moment is over.
    return MinutesUntil(date.At(hours, minutes, seconds));
}

double SpareTimes::OnGetTimeStartFreeHeart() { return MinutesUntilNext(16, 56, 59); }

double SpareTimes::OnGetTimeDailyHappiness() { return MinutesUntilNext(7, 59, 59); }

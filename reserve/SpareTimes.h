// Moments and waits by the player's own clock that no screen of this build asks for.
#pragma once

#include <cmath>
#include <cstdint>
#include <string_view>

#include "core/storage/TimeUtils.h"

struct SpareTimes {
    // The last second of today, or of that day.
    static DateTime OnGetTomorrowTimestamp() { return WallClock::Now().EndOfDay(); }
    static DateTime OnGetTomorrowByDate(const DateTime& start) { return start.EndOfDay(); }

    static DateTime OnGetDateTimeByKey(std::string_view strDate);  // what is no date is now
    static DateTime OnGetTimePNQuestWeekend();                     // when the player is reminded of the weekend quest

    // Whether a moment has come. OnCompareDeltaTime takes the nearest whole second.
    static bool IsPastDay(const DateTime& date) { return date <= WallClock::Now(); }
    static bool OnCompareDeltaTime(const DateTime& date) { return GetDeltaSecond(date) <= 0; }
    // Above 0 while the date lies ahead.
    static std::int64_t GetDeltaSecond(const DateTime& date) { return std::llrint(date - WallClock::Now()); }

    static bool IsPassedTimeSaleBoost();  // the store's sale still runs

    static double OnGetDaysPast(const DateTime& start, const DateTime& end) { return (end - start) / (24 * 60 * 60); }

    static constexpr int GetSecondByMinutes(int num) { return num * 60; }
    static constexpr int GetSecondByHours(int num) { return num * 3600; }

    // "mm:ss" and "hh:mm:ss", without the second that has begun: a wait that still runs may read 0.
    static std::string convertTime(float timeLeft) {
        return TimeUtils::Countdown(std::floor(timeLeft), TimeUtils::From::Minutes);
    }
    static std::string convertTimeHourt(float timeLeft) { return TimeUtils::Countdown(std::floor(timeLeft)); }

    // Minutes from now.
    static double OnGetMinutes(const DateTime& date, int hours, int minutes, int seconds);
    static double OnGetTimeStartFreeHeart();
    static double OnGetTimeDailyHappiness();
};

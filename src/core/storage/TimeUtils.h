// When days, offers and quests begin and end, by the player's own clock.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "core/storage/Deadline.h"

struct TimeUtils {
    static DateTime OnGetTomorrowTimestamp() { return WallClock::Now().EndOfDay(); }
    static DateTime OnGetTomorrowByDate(const DateTime& start) { return start.EndOfDay(); }
    static DateTime GetNextWeekday(const DateTime& start, int day);  // Sunday is 0; the same day if it is one

    static bool IsPastDay(const DateTime& date) { return date <= WallClock::Now(); }
    static std::int64_t GetDeltaSecond(const DateTime& dateTime);  // above 0 while it lies ahead
    static bool OnCompareDeltaTime(const DateTime& midnight) { return GetDeltaSecond(midnight) <= 0; }
    static double OnGetDaysPast(const DateTime& start, const DateTime& end) { return (end - start) / (24 * 60 * 60); }

    // Minutes from now.
    static double OnGetMinutes(const DateTime& date, int hours, int minutes, int seconds);
    static double OnGetTimeStartFreeHeart();
    static double OnGetTimeDailyHappiness();

    static DateTime OnGetTimePNQuestWeekend();  // when the player is reminded of the weekend quest

    // Waits that several rooms ask for.
    static Deadline OnGetTimeAchievement();  // ends with the day it is first asked for
    static Deadline OnGetTimeDailyRewardIAP();
    static Deadline OnGetTimeRotationalSaleIAP();
    static Deadline OnGetTimeQuestWeekend();
    static bool IsPassedTimeSaleBoost() { return !OnGetTimeRotationalSaleIAP().IsDue(); }  // the sale still runs

    static DateTime OnGetDateTimeByKey(std::string_view strDate);  // what is no date is now

    // Puts a time span into a text: "%hh:%mm:%ss" of 3725 is "01:02:05". %d, %h, %m, %s, %ms; doubled with a leading 0.
    static std::string GetTimeString(std::string format, int seconds);
};

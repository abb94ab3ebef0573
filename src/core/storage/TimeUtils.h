// When days, offers and quests begin and end, by the player's own clock.
#pragma once

#include <string>

#include "core/storage/Deadline.h"

struct TimeUtils {
    static DateTime GetNextWeekday(const DateTime& start, int day);  // may be the same day. Sunday is 0

    // Waits that several rooms ask for.
    static const Deadline& OnGetTimeAchievement();  // ends with the day it is first asked for
    static const Deadline& OnGetTimeDailyRewardIAP();
    static const Deadline& OnGetTimeRotationalSaleIAP();
    static const Deadline& OnGetTimeQuestWeekend();

    // Puts a time span into a text: "%hh:%mm:%ss" of 3725 is "01:02:05". %d, %h, %m, %s, %ms; doubled with a leading 0.
    static std::string GetTimeString(std::string format, int seconds);

    // How all screens write the time that is left. Only whole seconds count, and the last one reads 0.
    enum class From { Hours, Minutes, Largest };  // "01:02:05", "02:05", "1:02:05" or "02:05"
    static std::string Countdown(double seconds, From from = From::Hours);
};

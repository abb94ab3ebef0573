/*
 * Checks the arithmetic of dates and the writing of durations. The clock of NewPlayer stands
 * still, so the expected texts can be spelled out in full.
 */
#include "core/storage/TimeUtils.h"
#include "tests/core/NewPlayer.h"

// In these tests the clock stands at noon on Friday, 17 May 2024.
using TimeUtilsTest = NewPlayer;

// A day that already fits is kept, while Saturday the 18th has to wait six days for Friday.
// Counting from 28 February to Sunday, which is 0, passes the leap day.
TEST_F(TimeUtilsTest, FindsTheNextOfAWeekday) {
    EXPECT_EQ(TimeUtils::GetNextWeekday({2024, 5, 17, 9}, 5).Text(), "2024-05-17 09:00:00");
    EXPECT_EQ(TimeUtils::GetNextWeekday({2024, 5, 18, 9}, 5).Text(), "2024-05-24 09:00:00");
    EXPECT_EQ(TimeUtils::GetNextWeekday({2024, 2, 28}, 0).Text(), "2024-03-03 00:00:00");
}

TEST_F(TimeUtilsTest, TheAchievementsDayIsSetOnce) {
    for (const char* before : {"", "yesterday"}) {
        Preferences::SetString("TIME_ACHIEVEMENT", before);
        EXPECT_EQ(TimeUtils::OnGetTimeAchievement().Date()->Text(), "2024-05-17 23:59:59");
    }
    // Two days later the saved date is over, yet it is returned and not renewed.
    WallClock::Set({2024, 5, 19});
    EXPECT_EQ(TimeUtils::OnGetTimeAchievement().Date()->Text(), "2024-05-17 23:59:59");
}

// The largest unit in the format takes whatever has no place of its own: 90000 seconds are 25
// hours, or 1 day and 1 hour, or 1 day and 60 minutes. In the same way %ms takes the seconds when
// %s is absent, and it must not be read as %m followed by an s.
TEST_F(TimeUtilsTest, WritesTimeSpans) {
    const struct {
        const char* format;
        int seconds;
        const char* text;
    } cases[] = {
        {"%hh:%mm:%ss", 3725, "01:02:05"},
        {"%h:%m:%s", 3725, "1:2:5"},
        {"%dd", 864000, "10"},
        {"%hh:%mm", 90000, "25:00"},
        {"%dd %hh:%mm", 90000, "01 01:00"},
        {"%dd, %mm min", 90000, "01, 60 min"},
        {"%ms ms", 2, "2000 ms"},
        {"%m min %ms ms", 62, "1 min 2000 ms"},
    };
    for (const auto& [format, seconds, text] : cases)
        EXPECT_EQ(TimeUtils::GetTimeString(format, seconds), text) << format;
}

// Fractions are cut off, not rounded: 59.6 shows 00:59. Largest adds hours from 3600 on and
// doesn't turn them into days: 86703 is 24 hours and 303 seconds.
TEST_F(TimeUtilsTest, ACountdownShowsWholeSeconds) {
    using enum TimeUtils::From;
    const struct {
        double seconds;
        TimeUtils::From from;
        const char* text;
    } cases[] = {{0, Minutes, "00:00"},       {0.5, Minutes, "00:00"},  {59.6, Minutes, "00:59"},
                 {3725, Hours, "01:02:05"},   {3599, Largest, "59:59"}, {3600, Largest, "1:00:00"},
                 {86703, Largest, "24:05:03"}};
    for (const auto& [seconds, from, text] : cases) EXPECT_EQ(TimeUtils::Countdown(seconds, from), text) << seconds;
}

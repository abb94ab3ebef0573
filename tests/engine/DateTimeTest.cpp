/*
 * Checks dates as text, as differences in seconds and as day numbers with a fraction, and then the
 * clock that hands them out. Conversions are mostly tested both ways, so that a value must come
 * back unchanged. The clock is shared by the whole program, so its test gives it back to the
 * device at the end.
 */
#include <gtest/gtest.h>

#include <limits>

#include "engine/store/WallClock.h"

// Test failures show dates as the game stores them.
void PrintTo(const DateTime& moment, std::ostream* out) { *out << moment.Text() << '+' << moment.microsecond; }

TEST(DateTime, OnlyARealDateInTheStoredFormIsRead) {
    for (const char* good :
         {"2024-05-17 21:30:00", "2024-02-29 23:59:59", "1899-12-30 00:00:00", "9999-12-31 23:59:59"}) {
        const auto read = DateTime::Parse(good);
        ASSERT_TRUE(read) << good;
        EXPECT_EQ(read->Text(), good);
    }
    // Looser readers such as sscanf accept a space or a sign before a number, so "- 5" and ":-1"
    // must be refused although the text has the right length.
    for (const char* bad :
         {"", "now", "0", "2024-05-17", "2024-05-17 21:30", "2024-05-17 21:30:00 ", "17/05/2024 21:30:00",
          "5/17/2024 9:30:00 PM", "2024-05-17T21:30:00", "2023-02-29 12:00:00", "2024-04-31 12:00:00",
          "2024-13-01 12:00:00", "2024-00-10 12:00:00", "2024-05-00 12:00:00", "2024-05-17 24:00:00",
          "2024-05-17 21:60:00", "2024-05-17 21:30:60", "2024- 5-17 21:30:00", "2024-05-17 21:-1:00"}) {
        EXPECT_FALSE(DateTime::Parse(bad)) << bad;
    }
}

TEST(DateTime, CountsOverMidnightsMonthsAndLeapYears) {
    // Parts left out are zero, so {2024, 2, 29} is midnight. In the fourth case 23:59:59.75 is a
    // quarter of a second before March, which gives -0.25.
    const struct {
        DateTime from;
        DateTime to;
        double seconds;
    } cases[] = {
        {{2024, 2, 28, 23, 59, 59}, {2024, 2, 29}, 1},  // a leap year
        {{2023, 2, 28, 23, 59, 59}, {2023, 3, 1}, 1},
        {{2024, 12, 31, 23, 30}, {2025, 1, 1, 0, 30}, 3600},
        {{2024, 3, 1}, {2024, 2, 29, 23, 59, 59, 750000}, -0.25},
        {{1969, 12, 31, 12}, {1970, 1, 1, 12}, 86400},
        {{2024, 1, 1}, {2025, 1, 1}, 366 * 86400},
    };
    for (const auto& [from, to, seconds] : cases) {
        EXPECT_EQ(from + seconds, to);
        EXPECT_EQ(to - seconds, from);
        EXPECT_DOUBLE_EQ(to - from, seconds);
        EXPECT_EQ(from < to, 0 < seconds);
    }
    const DateTime evening{2024, 1, 31, 21, 30, 5, 250000};
    // 2024 is a leap year: 29 days lead to February 29 and the thirtieth to March 1.
    EXPECT_EQ(evening.PlusDays(30), (DateTime{2024, 3, 1, 21, 30, 5, 250000}));
    EXPECT_EQ(evening.EndOfDay(), (DateTime{2024, 1, 31, 23, 59, 59}));
}

// The number counts days from 1899-12-30 and its fraction is the time of day, so 6:00 two days
// later is 2.25. Weekdays run from 0 for Sunday to 6 for Saturday.
TEST(DateTime, KnowsWeekdaysAndDayNumbers) {
    const struct {
        DateTime moment;
        int weekday;
        double number;
    } cases[] = {
        {{1899, 12, 30}, 6, 0},
        {{1900, 1, 1, 6}, 1, 2.25},
        {{2024, 5, 17, 12}, 5, 45429.5},
        {{2024, 5, 19, 18}, 0, 45431.75},
    };
    for (const auto& [moment, weekday, number] : cases) {
        EXPECT_EQ(moment.Weekday(), weekday) << moment.Text();
        EXPECT_DOUBLE_EQ(moment.OleNumber(), number);
        EXPECT_EQ(DateTime::FromOleNumber(number), moment);
        EXPECT_EQ(moment.DayNumber(), static_cast<int>(number));
    }
    // No second of a day is lost on the way through the number, where its fraction isn't exact.
    const DateTime midnight{2024, 5, 17};
    for (int second = 0; second < 86400; ++second) {
        ASSERT_EQ(DateTime::FromOleNumber((midnight + second).OleNumber()), midnight + second);
    }
    EXPECT_EQ(midnight.EndOfDay().DayNumber() + 1, midnight.PlusDays(1).DayNumber());
    // 2958466 would be the first day of the year 10000. The others don't fit an integer, and
    // converting them unchecked is undefined in C++.
    for (const double none : {1e300, -1e300, std::numeric_limits<double>::quiet_NaN(), 2958466.0}) {
        EXPECT_FALSE(DateTime::FromOleNumber(none)) << none;
    }
}

TEST(WallClock, MovesOnlyWhenToldOnceItIsSet) {
    const DateTime start{2024, 12, 31, 23, 59, 0};
    WallClock::Set(start);
    EXPECT_EQ(WallClock::Now(), start);

    // 5400 frames of 1/60 second make 90 seconds, from 23:59:00 to 00:00:30 in the new year. A
    // frame is no whole number of microseconds, so a small error may add up.
    for (int frame = 0; frame < 60 * 90; ++frame) WallClock::Advance(1.0 / 60);
    EXPECT_NEAR(WallClock::Now() - start, 90, 0.01);
    EXPECT_EQ(WallClock::Now().year, 2025);

    WallClock::UseDevice();
    EXPECT_GT(WallClock::Now(), start);
}

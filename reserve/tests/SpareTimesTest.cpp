/*
 * Checks calculations with dates and times against a clock that moves when a test sets or advances
 * it. Most results depend on the current moment, so the cases sit right at the edges: a second
 * before, the very moment, and a second after. Plain numbers added to a DateTime are seconds.
 */
#include "reserve/SpareTimes.h"
#include "tests/core/NewPlayer.h"

// In these tests the clock stands at noon on Friday, 17 May 2024.
using SpareTimesTest = NewPlayer;

TEST_F(SpareTimesTest, ADayEndsWithItsLastSecond) {
    const DateTime endOfDay = SpareTimes::OnGetTomorrowTimestamp();
    EXPECT_EQ(endOfDay.Text(), "2024-05-17 23:59:59");

    // One second before the end the day isn't past; at 23:59:59 itself it already is.
    WallClock::Set(endOfDay - 1);
    EXPECT_FALSE(SpareTimes::IsPastDay(endOfDay));
    WallClock::Advance(1);
    EXPECT_TRUE(SpareTimes::IsPastDay(endOfDay));

    // A moment 0.4 seconds ahead counts as reached, one 0.6 seconds ahead doesn't.
    EXPECT_TRUE(SpareTimes::OnCompareDeltaTime(WallClock::Now() + 0.4));
    EXPECT_FALSE(SpareTimes::OnCompareDeltaTime(WallClock::Now() + 0.6));
}

TEST_F(SpareTimesTest, TheReminderNeverComesOnTheSameDay) {
    // From Friday noon the reminder falls a whole week later. From Thursday at 23:00 it is due the
    // next morning, only eight hours away.
    EXPECT_EQ(SpareTimes::OnGetTimePNQuestWeekend().Text(), "2024-05-24 06:59:59");
    WallClock::Set({2024, 5, 16, 23});
    EXPECT_EQ(SpareTimes::OnGetTimePNQuestWeekend().Text(), "2024-05-17 06:59:59");
}

TEST_F(SpareTimesTest, CountsTheMinutesToAFixedHour) {
    const struct {
        DateTime now;
        // The fixed hour is 16:56:59. A second before it 1/60 of a minute is left; at the moment
        // itself the count starts again at a full day, 1440.
        double minutes;
    } cases[] = {{{2024, 5, 17, 16, 56, 58}, 1.0 / 60},
                 {{2024, 5, 17, 16, 56, 59}, 1440},
                 {{2024, 5, 17, 16, 57}, 1439 + 59.0 / 60}};
    for (const auto& [now, minutes] : cases) {
        WallClock::Set(now);
        EXPECT_NEAR(SpareTimes::OnGetTimeStartFreeHeart(), minutes, 1e-6) << now.Text();
    }
    // The clock still stands at 16:57 from the last case. OnGetMinutes doesn't go on to the next
    // day, so 16:00 is 57 minutes ago and gives -57.
    EXPECT_NEAR(SpareTimes::OnGetMinutes({2024, 5, 17}, 16, 0, 0), -57, 1e-6);
    EXPECT_NEAR(SpareTimes::OnGetTimeDailyHappiness(), 15 * 60 + 3 - 1.0 / 60, 1e-6) << "tomorrow morning";
    // 2024 is a leap year: 29 February counts, which makes two days and a half.
    EXPECT_DOUBLE_EQ(SpareTimes::OnGetDaysPast({2024, 2, 28}, {2024, 3, 1, 12}), 2.5);
}

TEST_F(SpareTimesTest, TheSaleRunsUntilItsStoredMoment) {
    // The sale is over at its stored moment and not just after it. A date written in another form
    // doesn't start a sale.
    for (const auto& [stored, runs] : {std::pair("", false),
                                       {"5/20/2024 8:00:00 AM", false},  // as good as none
                                       {"2024-05-17 12:00:00", false},
                                       {"2024-05-17 12:00:01", true}}) {
        Preferences::SetString("TIME_ROTATIONAL_SALE_IAP", stored);
        EXPECT_EQ(SpareTimes::IsPassedTimeSaleBoost(), runs) << stored;
    }
}

TEST_F(SpareTimesTest, WritesTimeAsAClock) {
    // Fractions are cut off, not rounded: 59.6 seconds must not become a minute.
    EXPECT_EQ(SpareTimes::convertTime(59.6f), "00:59");
    EXPECT_EQ(SpareTimes::convertTime(75.4f), "01:15");
    EXPECT_EQ(SpareTimes::convertTimeHourt(3725), "01:02:05");
}

#include "core/storage/TimeUtils.h"
#include "tests/core/NewPlayer.h"

// Its clock stands at noon on Friday, 17 May 2024.
using TimeUtilsTest = NewPlayer;

TEST_F(TimeUtilsTest, ADayEndsWithItsLastSecond) {
    const DateTime endOfDay = TimeUtils::OnGetTomorrowTimestamp();
    EXPECT_EQ(endOfDay.Text(), "2024-05-17 23:59:59");

    WallClock::Set(endOfDay - 1);
    EXPECT_FALSE(TimeUtils::IsPastDay(endOfDay));
    WallClock::Advance(1);
    EXPECT_TRUE(TimeUtils::IsPastDay(endOfDay));

    EXPECT_TRUE(TimeUtils::OnCompareDeltaTime(WallClock::Now() + 0.4));
    EXPECT_FALSE(TimeUtils::OnCompareDeltaTime(WallClock::Now() + 0.6));
}

TEST_F(TimeUtilsTest, FindsTheNextOfAWeekday) {
    EXPECT_EQ(TimeUtils::GetNextWeekday({2024, 5, 17, 9}, 5).Text(), "2024-05-17 09:00:00");
    EXPECT_EQ(TimeUtils::GetNextWeekday({2024, 5, 18, 9}, 5).Text(), "2024-05-24 09:00:00");
    EXPECT_EQ(TimeUtils::GetNextWeekday({2024, 2, 28}, 0).Text(), "2024-03-03 00:00:00");

    // The reminder never comes on the same day.
    EXPECT_EQ(TimeUtils::OnGetTimePNQuestWeekend().Text(), "2024-05-24 06:59:59");
    WallClock::Set({2024, 5, 16, 23});
    EXPECT_EQ(TimeUtils::OnGetTimePNQuestWeekend().Text(), "2024-05-17 06:59:59");
}

TEST_F(TimeUtilsTest, CountsTheMinutesToAFixedHour) {
    const struct {
        DateTime now;
        double minutes;
    } cases[] = {{{2024, 5, 17, 16, 56, 58}, 1.0 / 60},
                 {{2024, 5, 17, 16, 56, 59}, 1440},
                 {{2024, 5, 17, 16, 57}, 1439 + 59.0 / 60}};
    for (const auto& [now, minutes] : cases) {
        WallClock::Set(now);
        EXPECT_NEAR(TimeUtils::OnGetTimeStartFreeHeart(), minutes, 1e-6) << now.Text();
    }
    EXPECT_NEAR(TimeUtils::OnGetMinutes({2024, 5, 17}, 16, 0, 0), -57, 1e-6);
    EXPECT_NEAR(TimeUtils::OnGetTimeDailyHappiness(), 15 * 60 + 3 - 1.0 / 60, 1e-6) << "tomorrow morning";
    EXPECT_DOUBLE_EQ(TimeUtils::OnGetDaysPast({2024, 2, 28}, {2024, 3, 1, 12}), 2.5);
}

TEST_F(TimeUtilsTest, TheSaleRunsUntilItsStoredMoment) {
    for (const auto& [stored, runs] : {std::pair("", false),
                                       {"5/20/2024 8:00:00 AM", false},  // as good as none
                                       {"2024-05-17 12:00:00", false},
                                       {"2024-05-17 12:00:01", true}}) {
        Preferences::SetString("TIME_ROTATIONAL_SALE_IAP", stored);
        EXPECT_EQ(TimeUtils::IsPassedTimeSaleBoost(), runs) << stored;
    }
}

TEST_F(TimeUtilsTest, TheAchievementsDayIsSetOnce) {
    for (const char* before : {"", "yesterday"}) {
        Preferences::SetString("TIME_ACHIEVEMENT", before);
        EXPECT_EQ(TimeUtils::OnGetTimeAchievement().Date()->Text(), "2024-05-17 23:59:59");
    }
    WallClock::Set({2024, 5, 19});
    EXPECT_EQ(TimeUtils::OnGetTimeAchievement().Date()->Text(), "2024-05-17 23:59:59");
}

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

/*
 * Pins down how stored waits and once-a-day marks are read back from Preferences, whether they
 * were written as a text or as a number. The clock is fixed, so the results can be compared with
 * set numbers. It also checks which waits are noted as changes by DataSyncUtils.
 */
#include "core/storage/Deadline.h"
#include "core/storage/OnceADay.h"
#include "tests/core/NewPlayer.h"

// In these tests the clock stands at noon on Friday, 17 May 2024.
using DeadlineTest = NewPlayer;

namespace {
DateTime InTwoHours() { return WallClock::Now() + 7200; }
const Deadline kWaitAsText{"a wait as a text", PreferenceKey::Stays, InTwoHours};
const Deadline kWaitAsNumber{"a wait as a number", PreferenceKey::Travels, InTwoHours, InTwoHours, Deadline::Number};

const OnceADay kNumber{"a day as a number", PreferenceKey::Stays};
const OnceADay kText{"a day as a text", PreferenceKey::Stays, OnceADay::Text};
}  // namespace

TEST_F(DeadlineTest, WaitsThatAreStoredInEitherFormGoOn) {
    const DateTime now = WallClock::Now();
    // Both deadlines have to read both formats, whichever of the two they write themselves.
    for (const Deadline* spin : {&kWaitAsText, &kWaitAsNumber})
        for (const auto& [stored, left] : {std::pair(std::string("2024-05-17 13:00:00"), 3600.0),
                                           {std::to_string((now + 3600).OleNumber()), 3600.0},
                                           {"2024-05-17 11:59:50", -10.0},
                                           {"", 0.0},
                                           {"tomorrow", 0.0},
                                           {"17", -3.9e9}}) {
            Preferences::SetString(spin->key, stored);
            // The bare 17 is read as a day number counted from the end of 1899, about 45,412 days
            // ago or -3.9e9 seconds, hence the wide tolerance. An empty or unreadable text leaves
            // 0 seconds.
            EXPECT_NEAR(spin->SecondsLeft(), left, left < -1e9 ? 1e8 : 0.1) << stored;
            EXPECT_EQ(Preferences::GetString(spin->key), stored);
            spin->Begin();
            EXPECT_NEAR(spin->SecondsLeft(), 7200, 0.1);
        }
}

TEST_F(DeadlineTest, OnlyWhatIsThePlayersOwnTravels) {
    kWaitAsText.Begin();
    EXPECT_TRUE(DataSyncUtils::Changed().empty());
    kWaitAsNumber.Begin();
    EXPECT_EQ(DataSyncUtils::Changed().size(), 1u);
}

TEST_F(DeadlineTest, ADayComesOnceNotEveryMonthOrYear) {
    Preferences::SetInt(kNumber.key, 17);  // as it was stored before
    EXPECT_FALSE(kNumber.IsDue());
    for (const OnceADay* day : {&kText, &kNumber}) {
        const OnceADay& one = *day;
        WallClock::Set({2024, 5, 17, 12});
        one.Note();
        // The mark has to tell 17 May from 17 June and from the next 17 May. A clock set back to
        // 16 May makes it due as well: another date is enough, it needn't be a later one.
        for (const auto& [then, isDue] : {std::pair(DateTime{2024, 5, 17, 23, 59, 59}, false),
                                          {{2024, 5, 18}, true},
                                          {{2024, 6, 17, 12}, true},
                                          {{2025, 5, 17, 12}, true},
                                          {{2024, 5, 16, 12}, true}}) {
            WallClock::Set(then);
            EXPECT_EQ(one.IsDue(), isDue) << one.key << " at " << then.Text();
        }
    }
}

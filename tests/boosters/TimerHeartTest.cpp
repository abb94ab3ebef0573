/*
 * Checks how lost hearts grow back, one for each 1800 s up to five, and what losing one does to
 * the wait. The fixture sets the length of a wait and ends endless hearts before the first update.
 * Leave writes the hearts, the moment of leaving and the seconds already waited; the test then
 * moves the wall clock, and updateState works out the rest.
 */
#include "boosters/TimerHeart.h"

#include "tests/core/NewPlayer.h"

namespace {
class TimerHeartTest : public NewPlayer {
protected:
    TimerHeartTest() {
        Preferences::SetInt("BoostShopHeart", 1);
        TimerHeart::timeCoutHeart = 1800;
        TimerHeart::heartInfinite = HEART_INFINITE::NONE;
        TimerHeart::updateState();
    }
    static void Leave(int hearts, float waited) {
        GameConstan::AddHeart(hearts - GameConstan::GetHeart());
        Preferences::SetString("disAbleTimeHeart", WallClock::Now().Text());
        Preferences::SetFloat("timeCountHeart", waited);
    }
};

TEST_F(TimerHeartTest, HeartsGrowBackWhileNobodyPlays) {
    // First case: 600 s waited and 4200 s away make 4800 s. Two full waits turn 2 hearts into 4,
    // and the remaining 1200 s leave 600 to go.
    const struct {
        int hearts;
        float waited;
        double away;
        int then;
        float left;
    } cases[] = {
        {2, 600, 4200, 4, 600}, {2, 600, 4800, 5, 0},    {4, 0, 60, 4, 1740},
        {0, 0, 1e7, 5, 0},      {3, 300, -9e5, 3, 1500},  // the clock was set back
    };
    for (const auto& [hearts, waited, away, then, left] : cases) {
        Leave(hearts, waited);
        WallClock::Advance(away);
        TimerHeart::updateState();
        EXPECT_EQ(GameConstan::GetHeart(), then);
        EXPECT_NEAR(TimerHeart::timeLeft, left, 1);
        EXPECT_EQ(TimerHeart::isCoutingTimer, then < 5);
    }
}

TEST_F(TimerHeartTest, ALostHeartIsSavedAtOnceAndStartsOneWait) {
    TimerHeart::Sub_1Heart();
    EXPECT_EQ(GameConstan::GetHeart(), 4);
    EXPECT_FLOAT_EQ(TimerHeart::timeLeft, 1800);
    EXPECT_TRUE(Preferences::HasKey("disAbleTimeHeart"));
    TimerHeart::timeLeft = 100;
    TimerHeart::Sub_1Heart();
    EXPECT_FLOAT_EQ(TimerHeart::timeLeft, 100) << "the wait that runs goes on";
    // Endless hearts cost nothing, so the count stays at 3.
    TimerHeart::heartInfinite = HEART_INFINITE::FREE_BY_IAP;
    TimerHeart::Sub_1Heart();
    EXPECT_EQ(GameConstan::GetHeart(), 3);
    TimerHeart::heartInfinite = HEART_INFINITE::NONE;
}
}  // namespace

// The rules of a visit, without a kitchen or anybody to see it.
#include "level/Visit.h"
#include "tests/core/NewPlayer.h"

namespace {
class VisitTest : public NewPlayer {
protected:
    // Somebody who waits 100 seconds for two dishes.
    static Visit AtCounter(int goal) {
        Pen<LevelSetup>.isFinish = goal;
        Pen<LevelRun>.TIME_CUS = 100;
        Visit guest;
        guest.Begin(0);
        guest.idFood = {0, 7, 7};
        guest.stage = Visit::Stage::Waiting;
        return guest;
    }
};

TEST_F(VisitTest, TipsFollowThePatienceAtTheLastDish) {
    const struct {
        float waited;
        bool isNoel;
        int tip;
    } cases[] = {{44, false, 3}, {45, false, 2}, {79, false, 2}, {80, false, 1}, {44, true, 6}, {80, true, 2}};
    for (const auto& [waited, isNoel, tip] : cases) {
        Visit guest = AtCounter(GoalTypes::kGuests);
        guest.isNoel = isNoel;
        guest.Take(7);
        guest.Wait(waited);
        EXPECT_TRUE(guest.Waits());
        guest.Take(7);
        EXPECT_TRUE(guest.IsServed());
        EXPECT_EQ(guest.bonus, tip) << waited;
    }
}

TEST_F(VisitTest, ADishBringsNewPatienceWhereCoinsAreTheGoalButNeverToAStar) {
    const struct {
        int goal;
        bool isStar;
        float patience;
    } cases[] = {{GoalTypes::kCoins, false, 1}, {GoalTypes::kCoins, true, 0.4f}, {GoalTypes::kGuests, false, 0.4f}};
    for (const auto& [goal, isStar, patience] : cases) {
        Visit guest = AtCounter(goal);
        guest.isVipEndless = isStar;
        guest.Wait(60);
        EXPECT_EQ(guest.Take(7), 1) << "the uppermost wish";
        EXPECT_FLOAT_EQ(guest.Patience(), patience);
    }
}

TEST_F(VisitTest, NobodyWaitsDuringAHappyHour) {
    Visit guest = AtCounter(GoalTypes::kCoins);
    Pen<LevelRun>.happyHour = 5;
    guest.Wait(60);
    EXPECT_EQ(guest.Patience(), 1);
}

TEST_F(VisitTest, TheSamePersonComesAgainAsIfNothingHadHappened) {
    Visit guest = AtCounter(GoalTypes::kCoins);
    guest.isNoel = true;
    guest.Wait(90);
    guest.Leave();
    EXPECT_TRUE(guest.leftUnserved);
    guest.Begin(3);
    EXPECT_TRUE(guest.isNoel && guest.IsToBeServed() && guest.WantsNothing());
    EXPECT_FALSE(guest.leftUnserved);
    EXPECT_EQ(guest.Patience(), 1);
}
}  // namespace

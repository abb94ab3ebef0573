// The rules of a visit, without a kitchen or anybody to see it.
#include <gtest/gtest.h>

#include "level/Visit.h"

namespace {
// Everybody waits 100 seconds.
OneEvening EveningFor(int goal) {
    OneEvening evening;
    evening.isFinish = goal;
    evening.TIME_CUS = 100;
    return evening;
}

// Somebody who waits for two dishes.
Visit AtCounter(const OneEvening& tonight) {
    Visit guest;
    guest.Begin(0, tonight);
    // A 0 is no wish, so two dishes are left, both of kind 7. Take fills them from the lowest
    // index, hence the 1 that a later test expects from it.
    guest.idFood = {0, 7, 7};
    // The stage is set by hand, which spares the test the way to the counter.
    guest.stage = Visit::Stage::Waiting;
    return guest;
}

TEST(VisitTest, TipsFollowThePatienceAtTheLastDish) {
    // Of 100 seconds, fewer than 45 bring a tip of 3, fewer than 80 a tip of 2, and from 80 on it
    // is 1. With isNoel the tip doubles: 3 becomes 6 and 1 becomes 2.
    const struct {
        float waited;
        bool isNoel;
        int tip;
    } cases[] = {{44, false, 3}, {45, false, 2}, {79, false, 2}, {80, false, 1}, {44, true, 6}, {80, true, 2}};
    const OneEvening tonight = EveningFor(GoalTypes::kGuests);
    for (const auto& [waited, isNoel, tip] : cases) {
        Visit guest = AtCounter(tonight);
        guest.isNoel = isNoel;
        guest.Take(7, tonight);
        guest.Wait(waited, tonight);
        EXPECT_TRUE(guest.Waits());
        guest.Take(7, tonight);
        EXPECT_TRUE(guest.IsServed());
        EXPECT_EQ(guest.bonus, tip) << waited;
    }
}

TEST(VisitTest, ADishBringsNewPatienceWhereCoinsAreTheGoalButNeverToAStar) {
    const struct {
        int goal;
        bool isStar;
        float patience;
    } cases[] = {{GoalTypes::kCoins, false, 1}, {GoalTypes::kCoins, true, 0.4f}, {GoalTypes::kGuests, false, 0.4f}};
    for (const auto& [goal, isStar, patience] : cases) {
        const OneEvening tonight = EveningFor(goal);
        Visit guest = AtCounter(tonight);
        guest.isVipEndless = isStar;
        // After 60 of 100 seconds the patience is 1 - 0.6 = 0.4. The dish lifts it back to 1 in
        // the first case only; in the others 0.4 must stay.
        guest.Wait(60, tonight);
        EXPECT_EQ(guest.Take(7, tonight), 1) << "the uppermost wish";
        EXPECT_FLOAT_EQ(guest.Patience(), patience);
    }
}

TEST(VisitTest, NobodyWaitsDuringAHappyHour) {
    OneEvening tonight = EveningFor(GoalTypes::kCoins);
    Visit guest = AtCounter(tonight);
    // The happy hour begins when the guest is already waiting, so Wait has to read it from the
    // evening it is given.
    tonight.happyHour = 5;
    guest.Wait(60, tonight);
    EXPECT_EQ(guest.Patience(), 1);
}

TEST(VisitTest, TheSamePersonComesAgainAsIfNothingHadHappened) {
    const OneEvening tonight = EveningFor(GoalTypes::kCoins);
    Visit guest = AtCounter(tonight);
    guest.isNoel = true;
    guest.Wait(90, tonight);
    guest.Leave();
    EXPECT_TRUE(guest.leftUnserved);
    // Begin clears the wishes, the patience and leftUnserved, but isNoel belongs to the person and
    // has to outlast the visit.
    guest.Begin(3, tonight);
    EXPECT_TRUE(guest.isNoel && guest.IsToBeServed() && guest.WantsNothing());
    EXPECT_FALSE(guest.leftUnserved);
    EXPECT_EQ(guest.Patience(), 1);
}
}  // namespace

/*
 * Drives the cooking timer by hand, without a kitchen around it. Turn starts a state with its
 * seconds, GoOn passes time and returns true when that state's time is up, and BurnsIn and fill
 * show how far it has got. Taps are handed in as callbacks, which wait until AnswerEarlyTaps runs
 * them.
 */
#include <gtest/gtest.h>

#include "engine/time/Time.h"
#include "kitchens/common/TimeCooking.h"

using enum TimeCooking::State;

TEST(TimeCookingTest, FoodIsDoneWhenItsTimeIsUpAndThenInDanger) {
    TimeCooking food;
    EXPECT_FALSE(food.GoOn(100)) << "nothing cooks";
    food.Turn(Raw, 6);
    EXPECT_FALSE(food.GoOn(5.9f));
    EXPECT_EQ(food.BurnsIn(), TimeCooking::kNever) << "what is raw doesn't burn";
    EXPECT_TRUE(food.GoOn(0.1f));

    food.Turn(Done, 20);
    // 14 of 20 seconds leave 6, too many for a warning; 2 more leave 4, and the warning is on.
    EXPECT_FALSE(food.GoOn(14));
    EXPECT_FALSE(food.IsAboutToBurn());
    EXPECT_FALSE(food.GoOn(2));
    EXPECT_TRUE(food.IsAboutToBurn());
    EXPECT_FLOAT_EQ(food.BurnsIn(), 4);

    food.Turn(Done);
    EXPECT_FALSE(food.GoOn(1000));
    EXPECT_FALSE(food.IsAboutToBurn()) << "it rests";
}

// The ring doesn't jump: it fills faster from where it stands.
TEST(TimeCookingTest, FastCookingHalvesTheTimeOfRawFoodOnly) {
    TimeCooking food;
    food.Turn(Raw, 6);
    food.GoOn(2);
    // Halving turns 6 seconds into 3, of which 2 have passed. The last second has to fill two
    // thirds of the ring, so half a second fills one third.
    food.UsedBoostFastCook(0.5f);
    EXPECT_FLOAT_EQ(food.fill, 1.0f / 3);
    EXPECT_FALSE(food.GoOn(0.5f));
    EXPECT_FLOAT_EQ(food.fill, 2.0f / 3) << "half of the way that was left";
    EXPECT_TRUE(food.GoOn(0.5f));
    food.Turn(Done, 20);
    food.UsedBoostFastCook(0.5f);
    EXPECT_FLOAT_EQ(food.BurnsIn(), 20);
}

TEST(TimeCookingTest, QuickTapsAreAnsweredInTheirOrderOnceTheFoodIsDone) {
    TimeCooking food;
    std::string answered;
    const auto tap = [&answered](char which) { return [&answered, which] { answered += which; }; };
    food.Turn(Raw, 6);
    EXPECT_FALSE(food.TakesEarly(tap('x'))) << "much too early";
    EXPECT_FALSE(food.TakesNext(tap('x'))) << "nothing waits here";
    food.GoOn(5.8f);
    EXPECT_TRUE(food.TakesEarly(tap('a')));
    EXPECT_TRUE(food.TakesEarly(tap('a'))) << "two taps on the pan are one";
    EXPECT_TRUE(food.TakesNext(tap('b')));
    EXPECT_EQ(answered, "");
    food.AnswerEarlyTaps();
    EXPECT_EQ(answered, "ab");
    EXPECT_TRUE(food.HasEarlyTap()) << "a third tap right afterwards still belongs to them";
    Time::Advance(1);
    EXPECT_FALSE(food.HasEarlyTap());
}

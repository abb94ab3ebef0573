// What follows from how an evening stands, without a kitchen.
#include <gtest/gtest.h>

#include "core/state/OneEvening.h"

namespace {
struct Case {
    int goal, target;
    int reached;                  // coins or served guests
    int gone;                     // guests who have left, or seconds that have passed, of 20 or 100
    std::optional<int> mayLeave;  // hungry
    std::optional<int> timesToHelp;
    bool isClosing;
};

OneEvening After(const Case& one) {
    OneEvening evening;
    evening.isFinish = one.goal;
    evening.STAR1 = one.target;
    evening.state = LevelRun::Playing;
    (evening.LevelCoin() ? evening.Current_Coins : evening.Current_Cus) = one.reached;
    evening.lengthWithHelp = evening.LevelTimer() ? 100 : 20;
    evening.CUS_NUM = 20;
    evening.TIME_LEVEL = 100 - one.gone;
    evening.total_cus = evening.num_customer = one.gone;
    return evening;
}

TEST(OneEvening, KnowsWhatCanStillWinIt) {
    using namespace GoalTypes;
    const Case cases[] = {
        {kCoins, 200, 0, 5, {}, 0, false},           // too early to tell
        {kCoins, 200, 0, 20, {}, {}, true},          // nothing was earned
        {kCoins, 200, 90, 20, {}, {}, true},         // the missing half would take another twenty guests
        {kCoins, 200, 100, 20, {}, 6, true},         // seventeen guests, three at a time
        {kCoins, 200, 190, 20, {}, 1, true},         // a single guest
        {kCoins, 200, 200, 20, {}, 0, true},         // won
        {kCoinsInTime, 200, 120, 80, {}, 1, false},  // 20 seconds are left, and it takes 45
        {kCoinsInTime, 200, 140, 98, {}, 2, true},   // in the last moment nobody is served any more
        {kGuests, 15, 10, 13, 2, 0, false},          // two of the last seven may leave hungry
        {kGuests, 15, 10, 16, -1, 1, false},         // one too many has left
        {kGuests, 15, 0, 20, -15, 5, true},          // everybody counts, whatever was earned before
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(testing::Message() << "goal " << one.goal << ", " << one.reached << " of " << one.target);
        const OneEvening evening = After(one);
        EXPECT_EQ(evening.MayLeave(), one.mayLeave);
        EXPECT_EQ(evening.TimesToHelp(), one.timesToHelp);
        EXPECT_EQ(evening.IsClosing(), one.isClosing);
    }
}
}  // namespace

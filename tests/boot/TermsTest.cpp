// The terms, which a new player agrees to before the game begins.
#include "tests/map/World.h"

namespace {
using TermsTest = World;

TEST_F(TermsTest, TheBackKeyClosesWhatLiesOverThemAndNeverAgrees) {
    ASSERT_TRUE(Scenes::Enter(0));
    ASSERT_TRUE(RunUntil([] { return Find("btnTerms"); }, 30));
    Run(1);
    TapOn(Find("btnTerms"), 1);
    ASSERT_TRUE(Find("Bell"));
    PressBack();
    EXPECT_FALSE(Find("Bell"));
    PressBack();
    EXPECT_TRUE(Find("btnTerms"));
    EXPECT_EQ(Scenes::Current(), 0);
}
}  // namespace

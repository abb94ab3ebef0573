// The player turns to another window: the evening waits, whatever was just going on.
#include "engine/picture/Window.h"
#include "level/PauseGameControll.h"
#include "tests/kitchens/InKitchen.h"

namespace {
class AwayTest : public InKitchen {
protected:
    ~AwayTest() override { Window::GoAway(false); }

    void ComeBackAndGoOn() const {
        Window::GoAway(false);
        level->popupPause->Get<PauseGameControll>()->ContinusGame();
        Run(0.5f);
        ASSERT_TRUE(LevelState::IsInPlay());
    }
};

TEST_F(AwayTest, AnEveningThatBeginsUnseenWaitsForThePlayer) {
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        Window::GoAway(true);
        Begin(restaurant.lastLevel);
        const int seconds = GameSetting.TIME_LEVEL;
        Run(120);
        EXPECT_TRUE(level->popupPause->IsShown() || Kitchen::instance->Lesson()) << "a lesson waits by itself";
        EXPECT_GE(GameSetting.TIME_LEVEL, seconds - 1);
        EXPECT_EQ(GameManage::num_customer, 0) << "nobody has given up";
        Window::GoAway(false);
    }
}

TEST_F(AwayTest, ALessonAndItsPansWaitForThePlayer) {
    knowsEverything = false;
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        Preferences::DeleteKey(restaurant.firstDay);
        Open(restaurant.firstLevel);
        ASSERT_TRUE(GameSetting.isTutorial());
        Window::GoAway(true);
        Run(0.2f);
        EXPECT_EQ(Time::scale, 0);
        EXPECT_FALSE(level->popupPause->IsShown());
        Window::GoAway(false);
        Run(0.2f);
        EXPECT_EQ(Time::scale, 1);
    }
}

TEST_F(AwayTest, AnEveningThatIsOverStandsStillToo) {
    Open(RestaurantOf(GameSupport::SUSHI).lastLevel);
    level->LoseWithoutHelp();
    for (const bool isAway : {true, false}) {
        Window::GoAway(isAway);
        Run(0.2f);
        EXPECT_EQ(Time::scale, isAway ? 0 : 1);
    }
}

TEST_F(AwayTest, WhoeverLeavesWhileReadingTheRecipesFindsAPause) {
    for (const int evening : {RestaurantOf(GameSupport::SUSHI).lastLevel, RestaurantOf(GameSupport::PIZZA).lastLevel}) {
        Open(evening);
        Tap("MenuBoard");
        ASSERT_TRUE(Station("Recipes").IsShown());
        Window::GoAway(true);
        Run(30);
        EXPECT_FALSE(Station("Recipes").IsShown());
        EXPECT_TRUE(level->popupPause->IsShown());
        EXPECT_EQ(Time::scale, 0);
        ComeBackAndGoOn();
    }
}
}  // namespace

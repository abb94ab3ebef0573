// The player turns to another window: the evening waits, whatever was just going on.
#include <fmt/ranges.h>

#include <set>

#include "engine/picture/Window.h"
#include "engine/stage/Canvas.h"
#include "lessons/Outline.h"
#include "level/PauseGameControll.h"
#include "level/Tonight.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/popups/UIMessageBox.h"

namespace {
class AwayTest : public InKitchen {
protected:
    // Whether the window is away is set by a static call, so a test that stops half way must not
    // hand its absence on to the next one.
    ~AwayTest() override { Window::GoAway(false); }

    // Coming back does not end the pause by itself: the popup has to be told to go on as well.
    // Half a second later the evening must be in play again.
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
        // The evening stands still for these two minutes. One second may be lost before the pause
        // takes hold, hence the tolerance of 1 below.
        Run(120);
        EXPECT_TRUE(level->popupPause->IsShown() || Kitchen::instance->Lesson()) << "a lesson waits by itself";
        EXPECT_GE(GameSetting.TIME_LEVEL, seconds - 1);
        EXPECT_EQ(GameSetting.num_customer, 0) << "nobody has given up";
        Window::GoAway(false);
    }
}

TEST_F(AwayTest, ALessonAndItsPansWaitForThePlayer) {
    knowsEverything = false;
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        GameConstan::Forget(restaurant);
        Open(restaurant.firstLevel);
        ASSERT_TRUE(GameSetting.isTutorial());
        Window::GoAway(true);
        Run(0.2f);
        // A lesson is stopped by the time scale alone, without the pause popup, so coming back is
        // enough to set it going again.
        EXPECT_EQ(Time::scale, 0);
        EXPECT_FALSE(level->popupPause->IsShown());
        Window::GoAway(false);
        Run(0.2f);
        EXPECT_EQ(Time::scale, 1);
    }
}

TEST_F(AwayTest, AnEveningThatIsOverStandsStillToo) {
    Open(RestaurantOf(GameSupport::SUSHI).lastLevel);
    level->verdict.Lose(LevelRun::NoEnoughGoal);
    for (const bool isAway : {true, false}) {
        Window::GoAway(isAway);
        Run(0.2f);
        EXPECT_EQ(Time::scale, isAway ? 0 : 1);
    }
}

TEST_F(AwayTest, APauseOfTheSameMomentDoesNotLieOverTheEnd) {
    for (const bool isWon : {true, false}) {
        Open(20);
        level->popupPause->Show();
        // The won case ends through BreakRule with the goal already earned, the lost one through
        // Lose. Both come while the popup is open, which must neither stay nor keep the time at 0.
        if (isWon) Tonight::Earn(GameSetting.STAR1);
        Tonight::Pardon();
        if (isWon) level->verdict.BreakRule(LevelRun::NoCusLeave);
        else level->verdict.Lose(LevelRun::NoCusLeave);
        Run(0.2f);
        EXPECT_FALSE(level->popupPause->IsShown());
        EXPECT_EQ(Time::scale, 1);
    }
}

TEST_F(AwayTest, WhoeverComesBackAndCooksOnLosesNoEvening) {
    Open(20);
    const auto asks = [] { return Stage::Scene().GetBelow<UIMessageBox>() != nullptr; };
    const Vec2 again = (*level->popupPause)["Side/btnReset"].CanvasPosition();
    // Goes on tapping one spot about three times a second, whether or not the button is there to
    // receive it.
    const auto tapFor = [again](float seconds) {
        for (float left = seconds; left > 0; left -= 0.3f) {
            Run(0.3f);
            Tap(again);
        }
    };
    Window::GoAway(true);
    Run(5);
    Window::GoAway(false);
    Run(1.9f);
    Tap(again);
    Run(kSoon);
    EXPECT_FALSE(asks()) << "the button has only just appeared";

    Window::GoAway(true);
    Run(5);
    Window::GoAway(false);
    Tap(again);
    // These taps go on for longer than the 1.9 seconds above and still ask nothing; a single
    // second without taps is then enough for the next one to count.
    tapFor(3);
    EXPECT_FALSE(asks());
    Run(1);
    Tap(again);
    Run(kSoon);
    EXPECT_TRUE(asks()) << "whoever has looked may begin anew";
}

// A player may not notice at once that the game has paused itself, and tap on.
TEST_F(AwayTest, WhatCostsTheEveningLiesWhereNobodyCooks) {
    constexpr int kUpgraded = 3, kStep = 20;
    constexpr Vec2 kFingertip{20, 20};
    for (const Restaurant& restaurant : Restaurants) {
        Open(restaurant.lastLevel, kUpgraded);
        for (const float width : {Canvas::kNarrowest, Canvas::kDrawnWidth, Canvas::kWidest}) {
            Canvas::width = width;
            Run(kSoon);
            for (const char* button : {"Side/btnReset", "Side/btnToMap"}) {
                // The popup is not opened here, so the touches below find what the kitchen has at
                // that spot. The button's area is widened by a fingertip, for taps that land just
                // beside it.
                const Rect covers = Grown(Covers((*level->popupPause)[button]), kFingertip);
                std::set<std::string> beneath;
                for (float x = covers.left; x <= covers.Right(); x += kStep)
                    for (float y = covers.bottom; y <= covers.Top(); y += kStep)
                        for (const Object* hit = Touches::Topmost({x, y}); hit; hit = hit->Parent())
                            if (Touches::Listens(*hit)) beneath.insert(hit->name);
                EXPECT_TRUE(beneath.empty()) << restaurant.place << ", " << width << " wide: " << button << " over "
                                             << fmt::format("{}", fmt::join(beneath, ", "));
            }
        }
    }
}

TEST_F(AwayTest, WhoeverLeavesWhileReadingTheRecipesFindsAPause) {
    for (const int evening : {RestaurantOf(GameSupport::SUSHI).lastLevel, RestaurantOf(GameSupport::PIZZA).lastLevel}) {
        Open(evening);
        Tap("MenuBoard");
        ASSERT_TRUE(Station("Recipes").IsShown());
        Window::GoAway(true);
        Run(30);
        // Open recipes hide behind the pause: they are closed first, and what waits for the player
        // is the ordinary popup.
        EXPECT_FALSE(Station("Recipes").IsShown());
        EXPECT_TRUE(level->popupPause->IsShown());
        EXPECT_EQ(Time::scale, 0);
        ComeBackAndGoOn();
    }
}
}  // namespace

/*
 * Plays through the team's daily tasks on the map's panel: begin one, let its time pass, and look
 * at coins, gems and the count of good days. Open comes first, because the other helpers reach the
 * panel through its Instance. Do moves the clock past a whole task in one jump, while Wait lets
 * clock and frames go together, for tests that step in midway.
 */
#include "engine/text/Text.h"
#include "engine/touch/Touch.h"
#include "events/goals/AchievementControl.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialMap.h"
#include "tests/events/EveryDay.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UICountDown.h"

namespace {
class HappinessTest : public EveryDay {
protected:
    static constexpr float kTask = 31;  // seconds: each task is done by then

    // With the lesson already known the panel opens without it; the first test forgets it again to
    // see the cook.
    HappinessTest() { GameConstan::Learn(Feature::HappyTeam); }

    static UIDailyHappiness& Panel() { return *UIDailyHappiness::Instance; }
    // Tasks are numbered from 1, the list from 0.
    static void Begin(int id) { Click(*Panel().listItemHappiness[id - 1], "btnClaim"); }
    static void TapBesideIt() {
        constexpr Vec2 kBeside{-600, 0};
        Tap(kBeside);
    }
    static int HappyDays() { return AchievementControl::GetScoreAchiment(AchievementType::DaysInGoodMood); }

    void Open() {
        Arrive(1.3f);
        ClickOnMap("LowerRight/btnDailyHappiness");
        Run(0.1f);
    }
    static void Do(int id) {
        Begin(id);
        WallClock::Advance(kTask);
        Run(0.4f);
    }
};

TEST_F(HappinessTest, AtFirstTheCookSpeaksInPlaceOfTheTitle) {
    GameConstan::Forget(Feature::HappyTeam);
    Open();
    EXPECT_EQ(TutorialMap::currentStep, MapStep::HappyTeam);
    Run(2);  // an earlier tap would be one that was meant for something else
    const Object& title = Panel().object["panelObject/Title"];
    EXPECT_EQ(title.alpha, 0);
    Click(*TutorialMap::instance, "Cover/Screen");
    EXPECT_EQ(title.alpha, 1);
    EXPECT_TRUE(GameConstan::Knows(Feature::HappyTeam));
}

TEST_F(HappinessTest, WhoeverBreaksATaskOffBeginsAnew) {
    Open();
    for (const bool isCrossTapped : {true, false}) {
        Begin(1);
        Wait(1);
        if (isCrossTapped) Click(*Panel().uiCountDown, "panelObject/btnClose");
        else TapBesideIt();
        // Long enough to finish the task if it were still running. The coins stay at 0 even after
        // the next start, so the time before does not count.
        Wait(kTask);
        Begin(1);
        Wait(1);
        EXPECT_EQ(GameConstan::GetCoin(), 0);
        TapBesideIt();
        Wait(1);
    }
}

TEST_F(HappinessTest, WhoeverTapsTheNextTaskTooEarlyStillFinishesTheOneInHand) {
    Open();
    Begin(1);
    Wait(1);
    // The tap lands where the second task's button is while the first still runs; the 20 coins are
    // the first one's pay.
    Tap(Panel().listItemHappiness[1]->object["btnClaim"].CanvasPosition());
    Wait(kTask);
    EXPECT_EQ(GameConstan::GetCoin(), 20);
}

TEST_F(HappinessTest, EachTaskPaysOnceAndTheFifthWaitsForTheOthers) {
    Open();
    // The second 1 pays nothing, and 5 pays nothing while 4 is open, which leaves 20, 20 and 30
    // for tasks 1 to 3.
    for (const int id : {1, 1, 2, 3, 5}) Do(id);
    EXPECT_EQ(GameConstan::GetCoin(), 20 + 20 + 30);
    EXPECT_EQ(GameConstan::GetGem(), 0);
    Open();  // as after a kill
    for (const int id : {3, 4, 5, 5}) Do(id);
    EXPECT_EQ(GameConstan::GetCoin(), 120);
    EXPECT_EQ(GameConstan::GetGem(), 6);
    EXPECT_EQ(DailyTaskControl::GetScoreDaily(DailyType::PleaseTheTeam), 5);
    EXPECT_EQ(HappyDays(), 1);
}

TEST_F(HappinessTest, TheNextDayBringsNewTasksAndAMissedOneEndsTheGoodMood) {
    Open();
    for (int id = 1; id <= ItemHappiness::kLast; ++id) Do(id);
    const struct {
        int days, done, happyDays;
        const char* why;
    } cases[] = {
        {-1, 5, 1, "a clock set back brings no new tasks"}, {2, 0, 1, "the day after"}, {1, 0, 0, "a day was missed"}};
    for (const auto& [days, done, happyDays, why] : cases) {
        // The steps add up: one day back, then two forward to the day after the start, then one
        // more. No task is done on that middle day, so the last step finds a day missed.
        WallClock::Advance(days * kDay);
        Arrive(7);
        EXPECT_EQ(ItemHappiness::CountDone(), done) << why;
        EXPECT_EQ(HappyDays(), happyDays) << why;
    }
}

TEST_F(HappinessTest, MidnightClosesThePanelAndBreaksOffTheTaskInHand) {
    Open();
    Do(1);
    // Two seconds before midnight, so the wait of 14 crosses it with task 2 still in hand.
    WallClock::Set(WallClock::Now().At(23, 59, 58));
    Begin(2);
    Wait(14);
    EXPECT_FALSE(Panel().IsActive());
    EXPECT_EQ(ItemHappiness::CountDone(), 0);
    EXPECT_EQ(GameConstan::GetCoin(), 20);

    ClickOnMap("LowerRight/btnDailyHappiness");
    // Task 1 was paid before midnight and pays again on the new day: 20 + 20.
    Do(1);
    EXPECT_EQ(GameConstan::GetCoin(), 40);
}
}  // namespace

// Hasty fingers, empty purses and spoilt saves on the real map.
#include "core/storage/PlayerProgress.h"
#include "core/storage/SaveLimits.h"
#include "core/wallet/Purse.h"
#include "engine/store/Log.h"
#include "engine/store/Trouble.h"
#include "engine/touch/Touch.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialMap.h"
#include "level/AfterEvening.h"
#include "map/LevelScreen.h"
#include "map/Mapcontenner.h"
#include "map/UnlockRestaurant.h"
#include "numbers/MenuController.h"
#include "tests/map/World.h"
#include "ui/popups/Troubles.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// Enter goes to the map and stops after the given seconds, so a test can step in while a walk, a
// lesson or a popup is still under way. A failed ASSERT in it ends only Enter itself, and the test
// goes on.
class MishapsTest : public World {
protected:
    static void Enter(float seconds) {
        ASSERT_TRUE(Scenes::Enter(2));
        Run(seconds);
    }
};

TEST_F(MishapsTest, ALessonThatFindsNoHeartStopsForTheHeartPopup) {
    HasWon(15);
    GameConstan::Forget(Feature::MoreStars);
    Purse::Change({.hearts = -5}, Why::Makers);
    Enter(6);
    ASSERT_TRUE(TutorialMap::isTutorialMap);
    // The cook is followed through three steps, and the last one needs a heart that isn't there.
    // The lesson must end unlearned, or it would not come back once there is a heart.
    for (const int step : {MapStep::MoreStars, MapStep::StarsForTheGate, MapStep::BackToLevelOne}) {
        ASSERT_EQ(TutorialMap::currentStep, step);
        FollowCook(2);
    }
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    EXPECT_TRUE(TopBarMap::instance->buyHeart->IsShown());
    EXPECT_FALSE(GameConstan::Knows(Feature::MoreStars));
    CloseWindows();
    Run(1);
    TapOn(&Level(1).object);
    EXPECT_TRUE(TopBarMap::instance->buyHeart->IsShown()) << "hearts come first";
    CloseWindows();
    Purse::Change({.hearts = 1}, Why::Makers);
    Run(1);
    TapOn(&Level(1).object);
    EXPECT_TRUE(TutorialMap::isTutorialMap && TutorialMap::currentStep == MapStep::MoreStars) << "it comes again";
}

TEST_F(MishapsTest, TheStreetMayChangeAtAnyMomentOfTheWalk) {
    for (int won = 3; won < 9; ++won) {
        HasWon(won);
        Pen<RunningGame>.idRestaurant = 1;
        // The six rounds break in between 0.1 and 1.85 seconds after entering, 0.35 apart. In the
        // first the walk may not have begun, which the next line allows for.
        Enter(0.1f + 0.35f * static_cast<float>(won - 3));
        ASSERT_TRUE(won == 3 || MapController::instance->IsWalking());
        Mapcontenner::intane->Step(1);
        Run(4);
        EXPECT_FALSE(MapController::instance->IsWalking());
        Mapcontenner::intane->Step(-1);
        Run(2);
        // After leaving the street and coming back, the figure must stand at the next level, 4
        // after three wins, as if the walk had never been cut short.
        EXPECT_EQ(MapController::instance->avatar->Parent(), &Level(won + 1).object);
        EXPECT_TRUE(Level(won + 1).unlock);
    }
}

TEST_F(MishapsTest, ASecondTapLeavesTheChosenLevelAlone) {
    HasWon(15);
    LevelStars::Set(14, 3);
    // Level 14 has all its stars and would bring up the popup, while 13 would write its own goal
    // over that of level 5. Both are tapped a tenth of a second after the first choice.
    for (const int second : {14, 13}) {
        Enter(3);
        Level(5).ClickButton();
        const int goal = GameSetting.STAR1;
        Run(0.1f);
        Level(second).ClickButton();
        Run(1);
        EXPECT_EQ(LevelScreen::instance->txtLevel->Shown(), "Level 5 - 2");
        EXPECT_EQ(GameSetting.STAR1, goal);
        EXPECT_FALSE(MapController::instance->popupNotJob->IsShown());
    }
}

// "Claim", the treat's "OK" and "Play" lie in the same place, and come up one after the other.
TEST_F(MishapsTest, WhoeverTapsOnAtTheCalendarBeginsNoEvening) {
    static constexpr Vec2 kHere{0, -331};
    const auto tap = [] {
        Tap(kHere);
        Run(0.12f, 0.04f);
    };
    SetData::opensCalendar = true;
    HasWon(12);
    ComeFor(13);
    AfterEvening::last->won = 12;
    Enter(5);
    ASSERT_TRUE(Find("DailyBonus(Clone)"));
    // Taps come 0.12 seconds apart. After five the calendar is still there, and the 25 after them
    // outlast it and reach the level screen, which must not take them for "Play".
    for (int taps = 0; taps < 5; ++taps) tap();
    EXPECT_TRUE(Find("DailyBonus(Clone)")) << "the treat is shown";
    for (int taps = 0; taps < 25; ++taps) tap();
    EXPECT_FALSE(Find("DailyBonus(Clone)"));
    EXPECT_TRUE(Find("LevelScreen"));
    // Half a second without a tap is what makes the next one count.
    Run(0.5f);
    tap();
    EXPECT_FALSE(Find("LevelScreen")) << "whoever has had time to read it plays";
}

TEST_F(MishapsTest, TapsThatGoOnAfterTheCalendarOpenNothingBeneathIt) {
    SetData::opensCalendar = true;
    HasWon(12);
    AfterEvening::last->won = 12;
    Enter(5);
    TapOn(Find("btnClaim"), 2);
    // The place is kept, not the button, so each tap lands on whatever lies on top there at that
    // moment.
    const Vec2 here = Stage::Find("Canvas/Switcher/btnNavi")->CanvasPosition();
    TapOn(Stage::Find("Canvas")->Child("DailyBonus(Clone)/objFX/btnOK"), 0);
    const auto tap = [here] {
        Run(0.12f, 0.04f);
        Tap(here);
    };
    // These go on for 1.8 seconds, past the end of the calendar. The bar beneath opens its list
    // only for the tap after the pause.
    for (int taps = 0; taps < 15; ++taps) tap();
    ASSERT_FALSE(Find("DailyBonus(Clone)"));
    EXPECT_FALSE(Find("panelNavi"));
    Run(0.5f);
    tap();
    EXPECT_TRUE(Find("panelNavi"));
}

TEST_F(MishapsTest, ASecondTapOnTheBarChoosesNoRestaurantAndATileClosesTheList) {
    HasWon(20);
    GameConstan::SetlevelUnlock(40);
    Arrive();
    const Object* bar = Stage::Find("Canvas/Switcher/btnNavi");
    // The first tap opens the list, and the next two land where the bar was while it is coming up.
    // They must not be taken for the choice of a restaurant.
    for (int taps = 0; taps < 3; ++taps) TapOn(bar, 0.13f);
    Run(1);
    const Object* list = Find("panelNavi");
    ASSERT_TRUE(list);
    EXPECT_FALSE(UnlockRestaurant::intance);
    TapOn(list->Child("viewGridNavi/Item3"));
    EXPECT_TRUE(UnlockRestaurant::intance);
    EXPECT_FALSE(Find("panelNavi"));
}

TEST_F(MishapsTest, WhoeverTapsOnThroughTheCooksWordsBeginsNoEvening) {
    HasWon(2);
    Enter(4);
    CloseWindows();
    Level(3).ClickButton();
    Run(2);
    ASSERT_TRUE(LevelScreen::instance);
    ASSERT_TRUE(TutorialMap::isTutorialMap);
    const Object& play = (*LevelScreen::instance->panelObject)["btnPlay"];
    // Tapping goes on until the cook has finished, forty times at most so that a lesson that never
    // ends fails the test and doesn't hang it. The fifteen taps after that run on without a pause,
    // and none of them may start the level.
    for (int taps = 0; TutorialMap::isTutorialMap && taps < 40; ++taps) TapOn(&play, 0.16f);
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    for (int taps = 0; taps < 15; ++taps) TapOn(&play, 0.16f);
    ASSERT_TRUE(Find("LevelScreen")) << "the level waits for a tap that means it";
    Run(1);
    TapOn(&play);
    EXPECT_FALSE(Find("LevelScreen"));
}

TEST_F(MishapsTest, ImpossibleNumbersAreMendedAndPossibleOnesKept) {
    const Restaurant& last = Restaurants.back();
    // Each row holds what is stored and what must be left. Too much falls to the highest possible
    // value, too little rises to the lowest, and a debt of 20 coins is kept because coins may be
    // below zero.
    const struct {
        const char* key;
        int stored, then;
    } cases[] = {{"MeatUp", 99, 3},
                 {"BaconUp", 0, 0},
                 {"PlayerStar", 2147483647, 3 * last.lastLevel},
                 {"LevelUp3", -4, 0},
                 {"Levels", 0, 1},
                 {"PlayerCoins", -20, -20},
                 {"PlayerGems1", 2147483647, 20'000'000},  // they are told in coins, too
                 {"idRestaurant", 12, last.id},
                 {"Pan1", 4, 4}};
    // All are stored before a single mending, so no mended number may spoil another.
    for (const auto& one : cases) Preferences::SetInt(one.key, one.stored);
    const Log::Listener log;
    MendImpossibleNumbers();
    for (const auto& one : cases) EXPECT_EQ(Preferences::GetInt(one.key), one.then) << one.key;
    // No such entry was stored, and the mending must not make one up.
    EXPECT_FALSE(PlayerProgress::lastOpenLevel.IsThere());
    GameConstan::SetlevelUnlock(71);
    MendImpossibleNumbers();
    EXPECT_EQ(GameSetting.GetIdResOpened(), GameSupport::DONUT) << "no restaurant ends there, and none is shut for it";

    // An interval of 0 isn't taken as it stands; the counter gives 5.
    Preferences::SetString("AdsShowEvery", "0");
    EXPECT_EQ(MenuController::AdsCounter(), 5);
}

TEST_F(MishapsTest, AMissingScreenIsToldInTheWindowUntilItWasRead) {
    Trouble::ForgetAll();
    const Log::Listener log;
    // Copying from a screen that doesn't exist is what causes the trouble to be told.
    Template("Lost", "screens/lost-long-ago").Copy(Stage::Scene());
    // The box comes back in the second scene because nobody has tapped it away. Only after its
    // button was tapped does another call bring up nothing.
    for (int scene = 0; scene < 2; ++scene) {
        Enter(0.1f);
        TellOfTrouble();
        Run(1);
        const UIMessageBox* box = Stage::FindComponent<UIMessageBox>();
        ASSERT_TRUE(box);
        EXPECT_TRUE(box->txtMessage->Shown().ends_with("screens/lost-long-ago.json"));
    }
    const Vec2 ok = Stage::FindComponent<UIMessageBox>()->btnYes->object.CanvasPosition();
    Tap(ok);
    Run(1);
    TellOfTrouble();
    EXPECT_FALSE(Stage::FindComponent<UIMessageBox>());
}
}  // namespace

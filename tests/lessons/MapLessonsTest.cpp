// The lessons that lead from the first restaurant's last level to the second restaurant.
#include "core/storage/PlayerProgress.h"
#include "core/wallet/Purse.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "events/Payout.h"
#include "lessons/MapLesson.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialMap.h"
#include "map/LevelScreen.h"
#include "map/MapController.h"
#include "map/ScrollNavication.h"
#include "numbers/LevelReader.h"
#include "tests/map/World.h"
#include "ui/popups/UIEffectHandle.h"

namespace {
// Visits the map with a chosen number of stars and follows the cook from step to step. The current
// step is a static of TutorialMap, and the steps are compared with it after each move.
class MapLessonsTest : public World {
protected:
    // Fifteen levels are won, the whole first restaurant. The lessons forgotten here are those
    // that may come up on arrival; a test that needs another one forgets it itself.
    MapLessonsTest() {
        HasWon(15);
        for (const Feature one :
             {Feature::MoreStars, Feature::MissingStar, Feature::NextRestaurant, Feature::Consolation})
            GameConstan::Forget(one);
    }
    // Words can't be tapped away as soon as they appear, so the wait has to come before the tap.
    static void GoOn() {
        Run(2.5f);  // until the cook has been heard
        FollowCook();
    }
    static void Play() {
        GoOn();
        Run(6);  // until the kitchen is open
    }
    // The stars must be in the purse before the map is entered, because they decide which lesson
    // comes on arrival. This hides the fixture's inherited Arrive, which takes seconds instead of
    // stars.
    static void Arrive(int stars) {
        Purse::Set(&ModelReward::stars, stars);
        ASSERT_TRUE(Scenes::Enter(2));
        Run(2);
    }
};

TEST_F(MapLessonsTest, TheCookFallsSilentAfterEachStep) {
    for (const LessonStep& step : MapLesson::Steps()) EXPECT_TRUE(step.IsExplanation()) << step.number;
}

TEST_F(MapLessonsTest, TheCookShowsTheWayToASecondStarAndToTheOneThatIsMissing) {
    Pen<RunningGame>.idRestaurant = Restaurants[1].id;  // she was looking at another street
    Arrive(15);
    // The number of stars chooses the lesson: 15 bring the way to second stars, 16 the one star
    // that is missing, and 17 open the next restaurant.
    EXPECT_EQ(TutorialMap::currentStep, MapStep::MoreStars);
    Run(2);
    for (const int step :
         {MapStep::StarsForTheGate, MapStep::BackToLevelOne, MapStep::SecondStar, MapStep::PlayForSecondStar}) {
        GoOn();
        EXPECT_EQ(TutorialMap::currentStep, step);
    }
    // The steps have led back to level 1, now for its second star. The lesson counts as known
    // after the kitchen has been entered.
    EXPECT_EQ(GameSetting.Num_Levels, 1);
    EXPECT_EQ(GameSetting.Num_Class, 2);
    Play();
    EXPECT_TRUE(GameConstan::Knows(Feature::MoreStars));

    // Level 9 has two stars, which makes it the level that the cook should pick for the missing
    // one. His words must name the 9, and the level must be set up for star 3.
    LevelStars::Set(9, 2);
    Arrive(16);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::MissingStar);
    Run(1);  // the street moves there first
    EXPECT_NE(TutorialMap::instance->object["Bubble/txtLesson"].Get<Text>()->Shown().find('9'), std::string::npos);
    GoOn();
    EXPECT_EQ(GameSetting.Num_Levels, 9);
    EXPECT_EQ(GameSetting.Num_Class, 3);
    GoOn();
    Play();
    EXPECT_TRUE(GameConstan::Knows(Feature::MissingStar));

    Arrive(17);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::ToNextRestaurant);
    GoOn();
    GoOn();
    // The second restaurant is open up to its last level, not just its first one, and the cook has
    // nothing more to say.
    EXPECT_EQ(GameConstan::GetLevelUnlock(), Restaurants[1].lastLevel);
    EXPECT_FALSE(TutorialMap::isTutorialMap);
}

// A gift can push lessons aside. Without them all levels would stay closed, and the next street with them.
TEST_F(MapLessonsTest, ALessonThatTheCooksGiftHasDelayedComesWithTheNextTapOnALevel) {
    // With 15 stars level 9 gets one star, with 16 it gets two. So in the second round a third
    // star is what is missing there.
    for (const int stars : {15, 16}) {
        GameConstan::Forget(Feature::RatingGift);
        LevelStars::Set(9, stars - 14);
        Arrive(stars);
        ASSERT_EQ(TutorialMap::currentStep, MapStep::RatingGift);
        GoOn();
        auto* gift = Stage::Find("Canvas")->GetBelow<UIEffectHandle>();
        ASSERT_TRUE(gift);
        gift->ShowReward();
        Run(2);
        gift->ClosePopup();
        Run(2);
        // Closing the gift doesn't start the delayed lesson. The tap on a level does, even though
        // that level isn't what the lesson is about.
        ASSERT_FALSE(TutorialMap::isTutorialMap);
        Level(9).ClickButton();
        Run(0.5f);
        EXPECT_TRUE(TutorialMap::isTutorialMap);
        EXPECT_EQ(TutorialMap::currentStep, stars == 15 ? MapStep::MoreStars : MapStep::MissingStar);
        // Marks the lesson of the second stars as done. The second round relies on it, since there
        // the missing star has to come instead.
        TutorialMap::instance->FinishTutorial(Feature::MoreStars);
    }
    // The next street is open already. Arriving then settles the lesson of the missing star
    // without showing it, even with no stars at all.
    GameConstan::SetlevelUnlock(Restaurants[1].lastLevel);
    Arrive(0);
    EXPECT_TRUE(GameConstan::Knows(Feature::MissingStar)) << "nobody collects for an open street";
}

TEST_F(MapLessonsTest, TheSeventhLevelLeadsToTheDecorationBeforeItExplainsItsClock) {
    // Shows the screen of level 7 directly, without a tap on the map, so that the lesson comes
    // from the screen and not from the way to it.
    const auto openSeventh = [] {
        Arrive(0);
        LevelReader::LoadInfoGameplay(7, 1);
        MapController::instance->levelScreen->Show();
    };
    GameConstan::Learn(Feature::MoreStars);
    for (const Feature one : {Feature::Decoration, Feature::Clock, Feature::FirstPiece}) GameConstan::Forget(one);
    openSeventh();
    EXPECT_EQ(TutorialMap::currentStep, MapStep::ToDecoration);
    Run(1.5f);
    // The lesson points to the decoration. Playing the level would pass it by, so the play button
    // doesn't answer while the lesson runs.
    TapOn(Find("btnPlay"));
    EXPECT_TRUE(TutorialMap::isTutorialMap) << "a tap elsewhere is no answer";
    Play();
    // The way leads to the same kitchen scene as playing does; this flag is what tells the two
    // visits apart. The clock is still unknown and comes at the next opening, once the decoration
    // is learnt.
    EXPECT_TRUE(GameSetting.isDecorate);
    EXPECT_EQ(Scenes::Current(), Restaurants[0].KitchenScene());
    EXPECT_FALSE(GameConstan::Knows(Feature::Clock));

    GameConstan::Learn(Feature::Decoration);
    openSeventh();
    EXPECT_EQ(TutorialMap::currentStep, MapStep::Clock);
}

TEST_F(MapLessonsTest, TheCookDoesNotRepeatHisLastLessonWhileTheNextOneGetsReady) {
    Arrive(15);
    TutorialMap& lesson = *TutorialMap::instance;
    ASSERT_TRUE(lesson.object["Bubble"].IsShown());
    lesson.Leave();
    LevelReader::LoadInfoGameplay(1, 1);
    MapController::instance->levelScreen->Show();
    lesson.SetStep(MapStep::PlayForSecondStar);  // it waits for the screen to come to rest
    // Looks while the screen is still moving. The bubble and the hand of the step before must be
    // hidden already, and those of the new step come once everything is at rest.
    Run(0.05f);
    for (const char* part : {"Bubble", "Hand"}) EXPECT_FALSE(lesson.object[part].IsShown()) << part;
    Run(2);
    for (const char* part : {"Bubble", "Hand"}) EXPECT_TRUE(lesson.object[part].IsShown()) << part;
}

TEST_F(MapLessonsTest, TapsThatGoOnCloseNoWordsUnread) {
    Arrive(15);
    TutorialMap& lesson = *TutorialMap::instance;
    lesson.object.Hide();
    lesson.SetStep(MapStep::MoreStars);
    const Object& ok = lesson.object["Bubble/btnOk"];
    ASSERT_TRUE(RunUntil([&ok] { return ok.IsActive(); }, 2));
    // Twenty taps, 0.1 seconds apart, take two seconds, and still the words stay. It is the pause
    // that counts: after about half a second without a tap, the next one leads on.
    for (int taps = 0; taps < 20; ++taps) TapOn(&ok, 0.1f);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::MoreStars);
    Run(0.4f);
    TapOn(&ok, 0);
    EXPECT_NE(TutorialMap::currentStep, MapStep::MoreStars);
}

TEST_F(MapLessonsTest, ConfettiThatIsStillFallingMakesWayForTheCooksWords) {
    Arrive(15);
    TutorialMap& lesson = *TutorialMap::instance;
    Payout::Confetti(lesson.object);
    // The reference can tell whether the confetti still exists. It has to be there at the end with
    // an alpha of 0: the words make it invisible and don't remove it.
    const Ref<Object> confetti = lesson.object.Parent()->Child("FallingConfetti");
    Run(0.5f);
    ASSERT_TRUE(confetti);
    EXPECT_EQ(confetti->alpha, 1);
    lesson.SetStep(MapStep::MoreStars);
    Run(0.5f);
    ASSERT_TRUE(confetti);
    EXPECT_EQ(confetti->alpha, 0);
}

TEST_F(MapLessonsTest, EachNewBoosterIsSwitchedOnExplainedAndTakenAlong) {
    HasWon(18);
    // Opens enough levels for the boosters' own ones to be reached, and the learnt lessons below
    // keep the stars from being spoken of first.
    GameConstan::SetlevelUnlock(40);
    Learns({Feature::MoreStars, Feature::MissingStar});
    const struct {
        Booster booster;
        std::array<int, 3> steps;
    } cases[] = {
        {Booster::DoubleCoins, {12, 13, 25}}, {Booster::NoBurning, {15, 16, 34}}, {Booster::FastCooking, {18, 19, 35}}};
    for (const auto& [booster, steps] : cases) {
        const int level = About(booster).level;
        SCOPED_TRACE(level);
        const Restaurant& restaurant = RestaurantOfLevel(level);
        // The level's street must be the chosen one before arriving, since its button is clicked
        // right afterwards.
        Pen<RunningGame>.idRestaurant = restaurant.id;
        Arrive(0);
        Level(level).AutoClickLevel();
        for (const int step : steps) {
            ASSERT_EQ(TutorialMap::currentStep, step);
            GoOn();
        }
        Run(6);
        EXPECT_EQ(Scenes::Current(), restaurant.KitchenScene());
        // The booster was switched on at the level's screen. Here it must have come along into the
        // kitchen and be at work.
        EXPECT_TRUE(GameSetting.atWork[booster]);
        EXPECT_TRUE(GameConstan::Knows(booster));
    }
}

TEST_F(MapLessonsTest, WhoeverLooksAtNewUpgradesFirstGoesOnWithTheBoosterThatWasChosen) {
    HasWon(5);
    Purse::Set(&ModelReward::coin, 5000);
    // In the first round the booster is explained in two steps. In the second these have been
    // heard, so the lesson starts with the step that plays.
    for (const bool isNews : {true, false}) {
        Arrive(0);
        Level(6).AutoClickLevel();
        if (isNews)
            for (const int step : {12, 13}) {
                ASSERT_EQ(TutorialMap::currentStep, step);
                GoOn();
            }
        EXPECT_EQ(TutorialMap::currentStep, MapStep::PlayDoubleCoins);
        Run(2.5f);
        EXPECT_TRUE(GameSetting.useBoost[Booster::DoubleCoins]);
        TapOn(LevelScreen::instance->btnUpgrade.Get(), 6);
        // The first time the button leads to the upgrades. The second time the player stays on the
        // map, so she can't wander off again and again. The lesson is unfinished in both rounds.
        EXPECT_EQ(Scenes::Current(), isNews ? Restaurants.front().UpgradeScene() : 2);
        EXPECT_FALSE(GameConstan::Knows(Booster::DoubleCoins));
    }
    Play();
    EXPECT_EQ(Scenes::Current(), Restaurants.front().KitchenScene());
    EXPECT_TRUE(GameSetting.atWork[Booster::DoubleCoins]);
}

TEST_F(MapLessonsTest, SeldomLessonsHaveWordsAndComeToAnEnd) {
    HasWon(6);
    GameConstan::SetLevelOpen(7);
    Learns({Feature::LastEvening, Feature::MoreStars, Feature::Decoration, Feature::Clock});
    // Starts with the first step given and expects the others to follow one by one. After the last
    // one no lesson may be left running.
    const auto hear = [](std::initializer_list<int> steps) {
        ASSERT_TRUE(TutorialMap::instance->SetStep(*steps.begin()));
        for (const int step : steps) {
            Run(1);
            ASSERT_EQ(TutorialMap::currentStep, step);
            // A text that begins like this would be the key itself, shown because no words were
            // found for it.
            EXPECT_FALSE(
                TutorialMap::instance->object["Bubble/txtLesson"].Get<Text>()->Shown().starts_with("Tutorial"));
            GoOn();
        }
        EXPECT_FALSE(TutorialMap::isTutorialMap);
    };
    Arrive(0);
    hear({MapStep::NextStreet, MapStep::ToAllRestaurants, MapStep::AllRestaurants});
    EXPECT_FALSE(ScrollNavication::intance->panelNavi->IsShown()) << "it slides away again";
    EXPECT_TRUE(GameConstan::Knows(Feature::NextStreet));

    // The purse is emptied so that the 500 coins checked below can only be the consolation.
    Purse::Set(&ModelReward::coin, 0);
    // The map is entered here without Arrive, whose two seconds would let the visit for level 7
    // lead on before the lesson begins.
    ComeFor(7);
    ASSERT_TRUE(Scenes::Enter(2));
    Run(0.5f);  // the visit has not led on yet
    hear({MapStep::Consolation});
    EXPECT_EQ(GameConstan::GetCoin(), 500);
    EXPECT_TRUE(GameConstan::Knows(Feature::Consolation) && MapController::instance->levelScreen->IsShown());
    GameConstan::Forget(Feature::Clock);
    hear({MapStep::Clock});
    EXPECT_TRUE(GameConstan::Knows(Feature::Clock));

    Arrive(0);
    GameConstan::Forget(Feature::RatingGift);
    hear({MapStep::RateLater});
    EXPECT_TRUE(Find("PopupRating(Clone)"));
    EXPECT_TRUE(GameConstan::Knows(Feature::RatingGift)) << "which brings the map's button";

    Arrive(0);
    hear({MapStep::NextLevel});
    EXPECT_TRUE(MapController::instance->levelScreen->IsShown());
}

TEST_F(MapLessonsTest, OnTheFirstVisitTheNextLevelIsShownAndLaterTheStreets) {
    GameConstan::Forget(Feature::NextLevel);
    PlayerProgress::isInTodaysOrder.Forget();
    // The constructor has won 15 levels. Taking back the stars of 2 to 15 leaves a beginner with
    // level 1 alone.
    for (int level = 2; level <= 15; ++level) LevelStars::Forget(level);
    HasWon(1);
    Arrive(1);
    Run(2);  // the player may have to hop there first, from where another test has left him
    EXPECT_EQ(TutorialMap::currentStep, MapStep::NextLevel);
    GoOn();
    Run(2);
    EXPECT_TRUE(MapController::instance->levelScreen->IsShown());

    GameConstan::Forget(Feature::NextLevel);
    // Half a second is too short for the lesson to begin, so the tap on level 2 comes first. The
    // inherited Arrive is named because the one above takes stars.
    World::Arrive(0.5f);
    const Vec2 next = GridMapControl::instance->ButtonOf(2)->object.CanvasPosition();
    Tap(next);
    Run(3);
    EXPECT_FALSE(TutorialMap::isTutorialMap) << "who taps it at once needn't be shown";
    EXPECT_TRUE(MapController::instance->levelScreen->IsShown());

    GameConstan::Forget(Feature::NextStreet);
    GameConstan::Learn(Feature::MoreStars);
    HasWon(17);
    GameConstan::SetlevelUnlock(40);
    // This visit is meant for level 16, so the new street isn't spoken of. The next arrival has no
    // such aim, and the lesson comes then.
    ComeFor(16);
    World::Arrive(5);
    EXPECT_FALSE(TutorialMap::isTutorialMap) << "she was on her way into a level";
    World::Arrive(5);
    EXPECT_TRUE(TutorialMap::isTutorialMap);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::NextStreet);
}

TEST_F(MapLessonsTest, ALessonThatDoesNotExistStopsNobody) {
    Arrive(0);
    TutorialMap::instance->Leave();
    // An unknown step is refused with false, and no flag is raised. Otherwise the map would wait
    // for an answer to words that don't exist.
    EXPECT_FALSE(TutorialMap::instance->SetStep(99));
    EXPECT_FALSE(TutorialMap::isTutorialMap);
}
}  // namespace

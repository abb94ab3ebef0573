// A pupil plays the first evenings: does what the hand shows, and taps on when the cook has finished speaking.
#include "core/screen/GameSupportUI.h"
#include "core/state/LessonFlag.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "decoration/DecorateData.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/Bin.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "lessons/Hints.h"
#include "lessons/LessonStep.h"
#include "level/GameManage.h"
#include "level/Mishaps.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"
#include "numbers/KnownFoods.h"
#include "numbers/LevelReader.h"
#include "numbers/OrderDeck.h"
#include "tests/WholeGame.h"
#include "tests/engine/Scrapbook.h"

using namespace std::string_view_literals;

namespace {
constexpr Vec2 kToHisFace{0, 150};  // who speaks is the largest thing on the screen, so that is where people tap

// Plays real kitchen scenes through taps on the canvas. Which lesson runs, and at which step, is
// kept in statics of the tutorial classes, so a test can read it without holding the lesson's
// object.
class LessonsTest : public WholeGame {
protected:
    // The fixture is built anew for each test, so chance starts from the same seed whichever tests
    // ran before.
    LessonsTest() { Chance::Seed(7); }

    // The level's numbers are loaded before its kitchen is entered, and the short run gives the
    // scene time to set itself up before a test looks at it.
    static void BeginLevel(int level) {
        GameConstan::SetLevelOpen(level);
        ASSERT_TRUE(LevelReader::LoadInfoGameplay(level, 1));
        ASSERT_TRUE(Scenes::Enter(RestaurantOf(GameSupport::BURGER).KitchenScene()));
        Run(0.2f);
    }

    // Null while no lesson is on the screen. It is looked up anew at each call, because the object
    // goes away when its lesson ends.
    static Object* Lesson() { return Stage::Find("Canvas/Panel/Tutorial"); }

    // Plays the lesson, and tells the steps that it went through.
    static std::vector<int> Learn(float seconds = 60) {
        // The step is sampled every half second and noted when it differs from the last one noted:
        // 10, 10, 0, 0 becomes {10, 0}. The loop ends with the lesson, or when the seconds are
        // used up if the lesson is stuck. Learn(0.5f) makes a single round, which lets a test stop
        // at a chosen step.
        std::vector<int> steps;
        for (float passed = 0; passed < seconds && TutorialController::isTutorial; passed += 0.5f) {
            const int step = TutorialController::CurrentStep;
            if (steps.empty() || steps.back() != step) steps.push_back(step);
            Run(0.5f);
            Object* lesson = Lesson();
            // The lesson may just have ended during this half second, or not be on the stage yet.
            // Then time passes without a tap.
            if (!lesson) continue;
            // The cover is asked first: while it is active the cook is speaking, and a tap on him
            // goes on. Otherwise the tap goes where the hand points. With neither of them active
            // the pupil waits, for instance while something cooks.
            if ((*lesson)["Cover"].IsActive()) Tap((*lesson)["Cook/Window/Teacher"].CanvasPosition() + kToHisFace);
            else if ((*lesson)["Hand"].IsActive()) Tap((*lesson)["Spot"].CanvasPosition());
        }
        return steps;
    }
};

TEST_F(LessonsTest, TheHandLeadsThroughEachEvening) {
    const struct {
        int level;
        std::string_view learnt;
        // The steps in the order in which they are met, which isn't the order of their numbers:
        // the first evening begins with 10 and goes on with 0.
        std::vector<int> steps;
    } evenings[] = {
        {1, "TutorialDay1", {10, 0, 1, 2, 3, 25, 19, 5, 6, 7, 8, 9}},
        {2, "TutorialTimeBar", {28}},
        {3, "TutorialCombo", {11, 12, 13, 20, 21, 15}},
        {4, "TutorialRushHour", {26}},
        {5, "TutorialBaconCheese", {27}},
        {7, "TutorialTimer", {14}},
        {9, "TutorialTomato", {22}},
    };
    // The evenings share one store, so each level is entered with the lessons of the earlier ones
    // already learnt.
    for (const auto& [level, learnt, steps] : evenings) {
        BeginLevel(level);
        EXPECT_TRUE(TutorialController::isTutorial) << level;
        EXPECT_EQ(Learn(), steps) << "level " << level;
        EXPECT_FALSE(LessonFlag::AnyRaised()) << level;
        EXPECT_TRUE(GameConstan::Knows(learnt)) << learnt;
        EXPECT_EQ(Lesson(), nullptr) << "the dark stays in level " << level;
        // A lesson holds the evening up while it runs. These 20 seconds show that guests come
        // again afterwards.
        Run(20);
        EXPECT_GT(GameSetting.total_cus, 1) << "nobody comes any more in level " << level;
    }
}

TEST_F(LessonsTest, WhenTheLessonOfTheComboEndsTheNextGuestCanGoOnWithIt) {
    constexpr int kSoda = 8;
    BeginLevel(TutorialController::kCombo);
    Learn();
    EXPECT_EQ(GameSetting.coutCombo, 3);
    // The combo stands at 3, a waiting guest wants a soda, and the first drinks place is filled.
    // So the next dish can be served at once, before the combo runs out.
    EXPECT_TRUE(PlayerController::LongestWaiting([](const Visit& guest) { return guest.Wants(kSoda); }));
    EXPECT_NE(Kitchen::instance->Places(RowName::Drinks).front()->Holds(), 0u);
}

// The levels of these lessons are written down; what they speak of comes from the game's numbers.
TEST_F(LessonsTest, EachEveningHasWhatItsLessonSpeaksOf) {
    using Diner = TutorialController;
    // The checks have no captures, so they fit into plain function pointers. They read the level
    // that is loaded at the moment of the call and must therefore run after BeginLevel.
    const struct {
        int level;
        const char* what;
        bool (*isThere)();
    } lessons[] = {
        {Diner::kCombo, "lettuce", [] { return Diner::IsNew(FoodManage::Lectuce); }},
        {Opening(Feature::GuestGoal).level, "guests as its goal", [] { return !GameSetting.LevelCoin(); }},
        {Opening(Feature::Clock).level, "a clock", [] { return GameSetting.LevelTimer(); }},
        {14, "a hot level", [] { return GameSetting.hardLevel == 1; }},
    };
    for (const auto& [level, what, isThere] : lessons) {
        BeginLevel(level);
        EXPECT_TRUE(isThere()) << "level " << level << " explains what it hasn't got: " << what;
    }
}

TEST_F(LessonsTest, TheDarkKeepsFingersOffTheRest) {
    BeginLevel(1);
    while (TutorialController::CurrentStep != 0) Run(0.5f);
    Run(1);
    // Neither tray is what the hand points at in step 0. The step must stay, and the pan must stay
    // empty, so the taps haven't reached the kitchen either.
    for (const char* tray : {"Canvas/BtnPatty", "Canvas/BtnCheese"}) Tap(Stage::Find(tray)->CanvasPosition());
    EXPECT_EQ(TutorialController::CurrentStep, 0);
    EXPECT_EQ(Stage::Find("Canvas/Pan0")->Get<Place>()->Holds(), 0u);

    const Vec2 skip = (*Lesson())["Bubble/btnSkip"].CanvasPosition();
    // The first tap on the button asks whether to skip, and a second one right behind it doesn't
    // count as the answer. After a second's pause the same button confirms.
    for (int hasty = 0; hasty < 2; ++hasty) Tap(skip);
    EXPECT_TRUE(TutorialController::isTutorial) << "it asks first";
    Run(1);
    Tap(skip);
    EXPECT_FALSE(TutorialController::isTutorial);
    // A skipped lesson is stored as known, just like one that was played to its end, so it won't
    // come back.
    EXPECT_TRUE(GameConstan::Knows(Restaurants.front()));
}

// A pan is flat, and the ring around it is round.
TEST_F(LessonsTest, ATapInTheRingCountsEvenBesideWhatItShows) {
    // The first loop plays along until the patty is in the pan. The second one merely lets time
    // pass, since a tap in between could change what is being waited for.
    BeginLevel(1);
    while (TutorialController::CurrentStep != TutorialController::PattyFries) Learn(0.5f);
    while (TutorialController::CurrentStep == TutorialController::PattyFries) Run(0.5f);
    Run(1);
    const Vec2 ring = (*Lesson())["Spot"].CanvasPosition();
    // The edge of what counts lies between the two taps: 110 below the middle is outside and the
    // step stays, 64 below is inside and leads on to the cheese.
    Tap(ring + Vec2{0, -110});
    EXPECT_EQ(TutorialController::CurrentStep, TutorialController::PattyIsDone);
    Tap(ring + Vec2{0, -64});
    EXPECT_EQ(TutorialController::CurrentStep, TutorialController::AddCheese);
}

// With the sound off, a beginner would otherwise believe that the tap wasn't felt.
TEST_F(LessonsTest, AWrongTapMakesTheRingJumpAndLeavesItAsItWas) {
    BeginLevel(1);
    while (TutorialController::CurrentStep != 0) Run(0.5f);
    Run(1);
    const Object& ring = (*Lesson())["Ring"];
    // One reading could catch the ring at any point of its movement. So its scale is read every
    // 0.05 seconds and the largest value is kept, both at rest and after a tap, which makes the
    // two comparable.
    const auto largest = [&ring](float seconds) {
        float size = 0;
        for (float passed = 0; passed < seconds; passed += 0.05f) {
            Run(0.05f);
            size = std::max(size, ring.scale.x);
        }
        return size;
    };
    const float atRest = largest(1);
    float jumping = 0;
    // The ten taps follow each other quickly, so that a new jump can begin before the last one is
    // over. If jumps added up, the ring would not be back within 0.01 of its old size below.
    for (int taps = 0; taps < 10; ++taps) {
        Tap(Stage::Find("Canvas/BtnPatty")->CanvasPosition());
        jumping = std::max(jumping, largest(0.1f));
    }
    EXPECT_GT(jumping, 1.1f * atRest);
    Run(0.5f);
    EXPECT_NEAR(largest(1), atRest, 0.01f);
    EXPECT_EQ(TutorialController::CurrentStep, 0);
}

TEST_F(LessonsTest, ATapOnThePauseClosesNoWords) {
    GameConstan::Learn(Restaurants.front());
    BeginLevel(5);
    Run(1);
    const Object& pause = TopBar::instance->object["btnPause"];
    // The tap has to do two things: open the pause popup, and leave the lesson's words where they
    // are, although they have been up long enough to be closed.
    Tap(pause.CanvasPosition());
    EXPECT_TRUE(GameManage::instance->popupPause->IsShown());
    EXPECT_TRUE(TutorialController::isTutorial);
    GameManage::instance->popupPause->Hide();

    BeginLevel(6);
    Mishaps::DishBinned();  // the evening stands still already
    // After three seconds a tap on an empty spot would lead this lesson on. The pause button is
    // the exception, so the step has to remain 0.
    Run(3);
    Tap(TopBar::instance->object["btnPause"].CanvasPosition());
    EXPECT_TRUE(TutorialTrash::isTutorial);
    EXPECT_EQ(TutorialTrash::CurrentStep, 0);
}

// A player who was just about to take a bun must still be able to read what is new.
TEST_F(LessonsTest, AStrayTapDoesNotCloseALessonThatHasJustBegun) {
    GameConstan::Learn(Restaurants.front());
    BeginLevel(5);
    // At a height of 700 or more the goal's panel is still out of the way, so the two don't cover
    // each other.
    EXPECT_FALSE((*GameManage::instance->canvasParent)["Goal/Place/panelObject"].position.y < 700)
        << "the goal comes after it";
    Run(0.2f);
    // Barely half a second after the level began, neither a tap on the kitchen nor one on the
    // button itself may close the words. A second later the button works.
    Tap(Stage::Find("Canvas/BtnBun")->CanvasPosition());
    Tap((*Lesson())["Bubble/btnOk"].CanvasPosition());
    EXPECT_TRUE(TutorialController::isTutorial) << "nobody has read that yet";
    Run(1);
    Tap((*Lesson())["Bubble/btnOk"].CanvasPosition());
    EXPECT_FALSE(TutorialController::isTutorial);
}

TEST_F(LessonsTest, ProgressFromAnotherDeviceHasZerosForLessonsStillToCome) {
    GameConstan::Forget(Restaurants.front());
    BeginLevel(1);
    EXPECT_TRUE(RunUntil([] { return bool{TutorialController::isTutorial}; }, 5));
}

TEST_F(LessonsTest, ALessonLeftHalfwayLeavesNothingBehind) {
    // Flags and steps are static and would outlive the kitchen. If leaving didn't reset them, the
    // next scene would start in the middle of a lesson that is no longer on the screen.
    const auto leave = [] {
        ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
        Run(0.2f);
        EXPECT_FALSE(LessonFlag::AnyRaised());
        EXPECT_EQ(TutorialController::CurrentStep, 0);
    };
    BeginLevel(3);
    while (TutorialController::CurrentStep != 12) Learn(0.5f);
    leave();
    // What was left halfway isn't stored as known, so it can be taught again from its beginning.
    EXPECT_FALSE(GameConstan::Knows("TutorialCombo"sv));

    BeginLevel(6);
    // The lesson's template is put on the stage directly, which saves waiting until a guest has
    // lost his patience.
    Template::Find("Prefab/Tutorial/TutorialCustomer")->Copy(*Stage::Find("Canvas/Panel"));
    EXPECT_TRUE(LessonFlag::AnyRaised());
    leave();
    EXPECT_FALSE(GameConstan::Knows(TutorialCustomer::kKey));
}

TEST_F(LessonsTest, WhoSkipsTheComboGetsAnOrdinaryKitchen) {
    for (const int step : {12, 13, 20}) {
        // Each round stores the combo as known when it is skipped. Without the wiped store the
        // second round would get no lesson, and the loop that waits for its step would not end.
        Preferences::DeleteAll();
        BeginLevel(3);
        while (TutorialController::CurrentStep != step) Learn(0.5f);
        // Foods 1 and 2 count as not yet ordered, even though the lesson has had guests. Its
        // orders are not taken from those of the evening.
        for (const int taught : {1, 2})
            EXPECT_EQ(IndexFood->ShareOf(taught).ordered, 0) << "the evening keeps its burgers";
        Run(1);
        const GameManage& level = *GameManage::instance;
        // The lesson gives the combo bar a draw order of its own while it runs. After skipping,
        // the bar and the drinks must both be without one, or they would still be drawn out of
        // their usual turn.
        EXPECT_TRUE(TopBar::instance->barCombo->drawOrder);
        // Two taps are needed, one to ask and one to confirm. The second between them keeps the
        // confirmation from being ignored as too hasty.
        for (int tap = 0; tap < 2; ++tap, Run(1)) Tap((*Lesson())["Bubble/btnSkip"].CanvasPosition());
        EXPECT_FALSE(TutorialController::isTutorial);
        EXPECT_TRUE(GameConstan::Knows("TutorialCombo"sv));
        EXPECT_FALSE(level.object["Drinks"].drawOrder);
        EXPECT_FALSE(TopBar::instance->barCombo->drawOrder);
    }
}

TEST_F(LessonsTest, WhatEarlierEveningsTaughtIsNotToldAgain) {
    // Level 6 is entered directly, without playing levels 2 to 5. Their four lessons count as
    // known all the same, while those of levels 7 and 9 are still to come.
    BeginLevel(6);
    for (const auto known : {"TutorialTimeBar"sv, "TutorialCombo"sv, "TutorialRushHour"sv, "TutorialBaconCheese"sv})
        EXPECT_TRUE(GameConstan::Knows(known)) << known;
    for (const auto pending : {"TutorialTimer"sv, "TutorialTomato"sv}) EXPECT_FALSE(GameConstan::Knows(pending));
}

TEST_F(LessonsTest, ProgressThatComesBackIsTaughtOnlyWhatIsNewOnTheMenu) {
    // Looks for the first level with a second food on its menu. The search also stops at a level
    // that can't be loaded.
    int tacos = RestaurantOf(GameSupport::MEXICAN).firstLevel;
    while (LevelReader::LoadInfoGameplay(tacos, 1) && GameSetting.FoodID2 == 0) ++tacos;
    // The number given is the level that is played next, so the lessons before it count as known.
    // At the taco level itself its lesson is still due; one level further it lies behind.
    GameUtils::SetTutorialByLevel(tacos);
    EXPECT_FALSE(GameConstan::Knows("TutorialTaco"sv));
    GameUtils::SetTutorialByLevel(tacos + 1);
    EXPECT_TRUE(GameConstan::Knows("TutorialTaco"sv));
    EXPECT_FALSE(GameConstan::Knows("TutorialRiceMexican"sv));

    const int last = RestaurantOf(GameSupport::MEXICAN).lastLevel;
    GameUtils::SetTutorialByLevel(last + 1);
    EXPECT_FALSE(GameConstan::Knows("TutorialCheeseMexcian"sv)) << "second stars have yet to bring it";
    // Being past the last level isn't enough for the cheese, since the first stars didn't bring
    // it. Once the restaurant's foods are remembered as met, the same call marks its lesson as
    // known.
    KnownFoods::Remember(RestaurantOf(GameSupport::MEXICAN), kAnyFood);
    GameUtils::SetTutorialByLevel(last + 1);
    EXPECT_TRUE(GameConstan::Knows("TutorialCheeseMexcian"sv));
}

TEST_F(LessonsTest, ProgressThatEndsWhereDecoratingBeginsHasItsLessonLeftUnlessTheCarStands) {
    // The lesson and the level are set beforehand, so that the test sees them being taken back and
    // not just missing.
    GameConstan::Learn(Feature::FirstPiece);
    Preferences::SetInt("DecorateBurgerLevel", 1);
    GameUtils::SetTutorialByLevel(7);
    EXPECT_FALSE(GameConstan::Knows(Feature::FirstPiece));
    EXPECT_FALSE(Preferences::HasKey("DecorateBurgerLevel"));
    EXPECT_FALSE(GameConstan::Knows(Feature::Decoration));

    // With a flower bought, the stored level is worked out anew and is 1 again, but the lessons
    // stay open. They count as known only when the car is there as well.
    DecorateData::Of(Restaurants.front()).SetValues(Decorate_Type::Flower, 1);
    GameUtils::SetTutorialByLevel(7);
    EXPECT_EQ(Preferences::GetInt("DecorateBurgerLevel"), 1) << "what else is bought still counts";

    Preferences::SetInt("DecorateBurgercar1", 1);
    GameUtils::SetTutorialByLevel(7);
    EXPECT_TRUE(GameConstan::Knows(Feature::FirstPiece));
    EXPECT_TRUE(GameConstan::Knows(Feature::Decoration));
}

// A lesson whose key can't be stored would be taught again and again.
TEST_F(LessonsTest, EachIsRememberedUnderAKnownKey) {
    // One past the last level of the last restaurant, so that the lessons of all restaurants lie
    // behind the player. Three stars everywhere also cover foods that come with later stars.
    const int end = Restaurants.back().lastLevel + 1;
    for (int level = 1; level < end; ++level) LevelStars::Set(level, 3);
    // Listens from here on, so that the list holds what SetTutorialByLevel logs and nothing from
    // setting the stars. Comparing with an empty list prints the messages if there are some.
    const Log::Listener log;
    GameUtils::SetTutorialByLevel(end);
    EXPECT_EQ(log.messages, std::vector<std::string>());
}

TEST_F(LessonsTest, TheCookSpeaksOfWhatIsUncovered) {
    constexpr int kTomatoes = 9;
    BeginLevel(kTomatoes - 1);
    BeginLevel(kTomatoes);
    const Object& crate = *Stage::Find("Canvas/Covers/BtnTomato");
    EXPECT_TRUE(crate.IsShown());
    // The cover lies over the tomatoes when the level begins, and must be gone by the time the
    // cook's bubble appears.
    ASSERT_TRUE(RunUntil([] { return (*Lesson())["Bubble"].IsActive(); }, 2));
    EXPECT_FALSE(crate.IsShown());
}

TEST_F(LessonsTest, TheHungryGuestStaysWhileTheCookSpeaksOfHim) {
    BeginLevel(6);
    Run(8);
    PlayerController& guest = *GameManage::instance->door.Guests().front();
    const float place = guest.object.position.x;
    // Without patience the guest would walk off. The lesson has to hold him for the whole 15
    // seconds, and the exact comparison allows not even a small step. He goes once a tap has
    // closed the words.
    guest.SetPatience(0);
    Run(15);
    EXPECT_TRUE(guest.object.IsShown());
    EXPECT_EQ(guest.object.position.x, place);
    Tap({});
    Run(0.5f);
    EXPECT_NE(guest.object.position.x, place);
}

TEST_F(LessonsTest, WhoeverIsStillCookingDoesNotTapAwayWhyAGuestLeft) {
    BeginLevel(6);
    Run(8);
    // This tap makes the player somebody who is busy cooking. In the test above nobody had touched
    // the stove, and there a tap on an empty spot was enough to close the words.
    Tap(Stage::Find("Canvas/BtnBun")->CanvasPosition());
    GameManage::instance->door.GetPlayer().front()->SetPatience(0);
    ASSERT_TRUE(RunUntil([] { return static_cast<bool>(TutorialCustomer::isTutorial); }, 5));
    for (int taps = 0; taps < 6; ++taps) {
        Run(0.3f);
        Tap(Stage::Find("Canvas/BtnBun")->CanvasPosition());
    }
    EXPECT_TRUE(TutorialCustomer::isTutorial);
    // Even after a long pause a tap on the bun isn't taken as an answer. The lesson's own button
    // is.
    Run(5);
    Tap(Stage::Find("Canvas/BtnBun")->CanvasPosition());
    EXPECT_TRUE(TutorialCustomer::isTutorial) << "a slow cook's next tap is for the stove, too";
    Tap(TutorialCustomer::intance->object["Bubble/btnOk"].CanvasPosition());
    EXPECT_FALSE(TutorialCustomer::isTutorial);
}

TEST_F(LessonsTest, WhatBurnsWhenEverybodyIsServedHoldsNobodyUp) {
    for (const bool isOver : {true, false}) {
        BeginLevel(6);
        GameManage::instance->door.CancelInvokeCharacter();
        // Either as many guests are due as have come already, and the evening is over, or 10 are
        // due and more are to follow. Further arrivals were called off above, so the number can't
        // change in between.
        Pen<LevelRun>.CUS_NUM = isOver ? GameSetting.total_cus : 10;
        GameManage::instance->door.RemoveCustomer();
        Mishaps::FoodBurnt(*Stage::Find("Canvas/Pan0"));
        EXPECT_EQ(TutorialBurn::isTutorial, !isOver);
    }
}

// Where the bin is forbidden, obeying the cook breaks the rule. So he asks for it only where that costs nothing.
TEST_F(LessonsTest, TheCookSendsBurntFoodToAForbiddenBinOnlyIfASecondChanceIsFree) {
    // The star decides in these cases. For the first star the cook teaches with no coins at the
    // start, and also with 10 of 100 coins and one guest left. For the second star he stays
    // silent, even with 90 coins.
    const struct {
        int star, coins, leave;
        bool isTaught;
    } cases[] = {{1, 0, 0, true}, {2, 0, 0, false}, {1, 10, 19, true}, {2, 90, 19, false}};
    for (const auto& one : cases) {
        SCOPED_TRACE(fmt::format("star {}, {} coins, {} of 20 guests have left", one.star, one.coins, one.leave));
        BeginLevel(6);
        Pen<LevelSetup>.isFinish = GoalTypes::kNoBin;
        Pen<LevelSetup>.Num_Class = one.star;
        Pen<LevelSetup>.STAR1 = 100;
        Pen<LevelRun>.CUS_NUM = Pen<LevelRun>.lengthWithHelp = 20;
        Pen<LevelRun>.num_customer = Pen<LevelRun>.total_cus = one.leave;
        Pen<LevelRun>.Current_Coins = one.coins;
        Object& pan = Kitchen::instance->Places(RowName::Pan).front()->object;
        Mishaps::FoodBurnt(pan);
        EXPECT_EQ(TutorialBurn::isTutorial, one.isTaught);
        if (!one.isTaught) continue;
        Mishaps::BurntFoodBinned(pan, false);
        EXPECT_TRUE(GameManage::instance->verdict.popupBuyError->IsShown());
        // The lesson has just been learnt. If it weren't forgotten, the third case would find it
        // known and not be taught.
        GameConstan::Forget(TutorialBurn::kKey);
    }
}

TEST_F(LessonsTest, TheFirstGoalIsToldByTheCookAlone) {
    BeginLevel(1);
    const Object& goal = (*GameManage::instance->canvasParent)["Goal"];
    const Object& words = TopBar::instance->object["barGoal/Info"];
    EXPECT_FALSE(goal.IsShown());
    Learn();
    // RunUntil returns false when the time runs out, so this demands that neither the board nor
    // the words in the bar appear for 8 seconds after the lesson.
    EXPECT_FALSE(RunUntil([&] { return goal.IsShown() || words.IsShown(); }, 8));
}

TEST_F(LessonsTest, TheFirstDishThatIsThrownAwayIsExplainedBeforeItIsJudged) {
    BeginLevel(6);
    // With this goal a binned dish ends the evening. The verdict has to wait until both of the
    // cook's texts are closed, and must then still come.
    Pen<LevelSetup>.isFinish = GoalTypes::kNoBin;
    Mishaps::DishBinned();
    Run(1);
    EXPECT_TRUE(TutorialTrash::isTutorial);
    for (int words = 0; words < 2; ++words) {
        Run(2);
        Tap({});
    }
    Run(0.2f);
    EXPECT_TRUE(GameConstan::Knows(TutorialTrash::kKey));
    EXPECT_FALSE(TutorialTrash::isTutorial);
    EXPECT_TRUE(GameManage::instance->verdict.popupBuyError->IsShown());
}

TEST_F(LessonsTest, WhoeverTapsTheBinThrowsTheDishAwayThatNobodyWants) {
    BeginLevel(6);
    const Vec2 bin = Kitchen::instance->bin->object.CanvasPosition();
    Tap(bin);
    Run(0.2f);
    EXPECT_FALSE(TutorialTrash::isTutorial) << "there is nothing to throw away";

    Place& plate = *Kitchen::instance->Places(RowName::Dish).front();
    // Foods are bits of one number, so a plate holds several of them joined by "or", and 0 means
    // that it is empty.
    plate.Put(FoodManage::Bun1 | FoodManage::Lectuce, {});
    Run(0.5f);
    Tap(bin);
    Run(1);
    ASSERT_TRUE(TutorialTrash::isTutorial);
    // Two taps in quick succession throw the dish away. The empty plate moves the lesson to step
    // 1, whose words are closed by a tap on any spot after a pause.
    for (int taps = 0; taps < 2; ++taps) Tap(plate.object.CanvasPosition());
    EXPECT_EQ(plate.Holds(), 0u);
    EXPECT_EQ(TutorialTrash::CurrentStep, 1);
    Run(3);
    Tap({});
    EXPECT_FALSE(TutorialTrash::isTutorial);
}

TEST_F(LessonsTest, WhoeverHasNoFreePlateIsShownHowToThrowADishAwayThatNobodyWants) {
    BeginLevel(6);
    const auto& plates = Kitchen::instance->Places(RowName::Dish);
    // A second passes after each tap, so two calls are too slow to be a quick double tap. During
    // the lesson they must be enough nevertheless.
    const auto tapFirst = [&plates] {
        Tap(plates.front()->object.CanvasPosition());
        Run(1);
    };
    plates.front()->Put(FoodManage::Bun1 | FoodManage::Lectuce, {});
    Run(0.5f);
    tapFirst();
    EXPECT_FALSE(TutorialTrash::isTutorial) << "it isn't in the way yet";
    // Fills the plates that are still free. Only now is the unwanted dish in the way, and the same
    // tap that did nothing before starts the lesson.
    for (const Ref<Place>& plate : plates)
        if (plate->Holds() == 0) plate->Put(FoodManage::Bun1, {});
    tapFirst();
    EXPECT_TRUE(TutorialTrash::isTutorial);
    for (int taps = 0; taps < 2; ++taps) tapFirst();
    EXPECT_EQ(plates.front()->Holds(), 0) << "slow taps are enough";
}
}  // namespace

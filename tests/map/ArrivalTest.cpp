// Coming back to the map: where it stands, what comes up first, and the way into the next restaurant.
#include "core/screen/CoversScene.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/Lacks.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Overlap.h"
#include "engine/store/Log.h"
#include "engine/touch/Button.h"
#include "events/gifts/DailyBonus.h"
#include "events/wheel/WheelDay.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialMap.h"
#include "level/AfterEvening.h"
#include "level/WonLevel.h"
#include "map/FigureTalk.h"
#include "map/MapWindow.h"
#include "map/Mapcontenner.h"
#include "map/NewRestaurant.h"
#include "map/RestaurantId.h"
#include "map/ScrollNavication.h"
#include "map/UIComingSoon.h"
#include "map/UIMapHandle.h"
#include "map/UnlockRestaurant.h"
#include "numbers/KnownFoods.h"
#include "online/OtherProgress.h"
#include "settings/SettingControler.h"
#include "store/ShopManager.h"
#include "tests/map/World.h"
#include "ui/effects/Covers.h"
#include "ui/localisation/Languages.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/StarsToGo.h"
#include "ui/popups/LoadingAnimation.h"
#include "ui/popups/Parts.h"

using namespace std::string_literals;

namespace {
// Puts a player's progress together, lets the map open and watches what comes up by itself, in
// which order, and where the player stands. HasWon sets the levels won, ComeFor or Win what the
// player comes back from, and Arrive enters the map and lets time run. What the player comes from
// lies in GameSupportUI::comesFor and AfterEvening::last, which outlive a map, so a test that
// wants a visit without a win replaces the latter by an empty result.
class ArrivalTest : public World {
protected:
    // Wins a level as the end of an evening does it.
    static void Win(int level) {
        Pen<LevelSetup>.Num_Levels = level;
        Pen<LevelSetup>.Num_Class = 1;
        AfterEvening::last->won = level;
        LevelStars::Set(level, 1);
        // The larger number is kept, so winning an old level again doesn't close the later ones.
        GameConstan::SetLevelOpen(std::max(GameConstan::GetLevelOpen(), level + 1));
        // This comes last: WayOn takes no arguments and can only go by what the lines above have
        // stored.
        GameSupportUI::comesFor = WonLevel::WayOn();
    }
    static DragSelectLevel* WhereThePlayerStands() {
        // The player's figure hangs below the button of the level where it stands, so the level is
        // found by going upwards from it.
        return MapController::instance->avatar->GetAbove<DragSelectLevel>();
    }
    // That level, and what the cook says there.
    static std::pair<int, std::string> StandsAndSays() {
        const Ref<Object>& talk = MapController::instance->talk->Talk;
        // Missing or hidden words give an empty text. So one comparison tells both where he stands
        // and that he is silent.
        return {WhereThePlayerStands()->idLevel, talk && talk->IsShown() ? Words((*talk)["txtTalk"])->Shown() : ""};
    }
    static std::string BeforeTheMissingStars(const std::string& words) {
        return words + "\n" + StarsToGo("stars-to-go");
    }
    // Canvas positions are measured from the middle, so the size of x is the distance from it.
    static float DistanceFromMiddle(int level) { return std::abs(Level(level).object.CanvasPosition().x); }
};

TEST_F(ArrivalTest, AfterAWinThePlayerWalksOnAndTheNextLevelOpens) {
    HasWon(4);
    Arrive();
    Win(5);
    Arrive(0.3f);
    // 0.3 seconds after the arrival the walk has not got anywhere yet: the player is still at the
    // level just won and the next one has its lock. Three seconds later both have changed, and the
    // level's screen has come up without a tap.
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 5);
    EXPECT_EQ(Level(6).imageButton->Shown()->name, "map/parts/level-locked");
    Run(3);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 6);
    EXPECT_NE(Level(6).imageButton->Shown()->name, "map/parts/level-locked");
    EXPECT_LT(DistanceFromMiddle(6), 1);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_EQ(GameSetting.Num_Levels, 6);
}

TEST_F(ArrivalTest, NothingComesUpOverAPanelAndOneWithoutItsCoversSceneIsReported) {
    HasWon(63);
    LooksAt(GameSupport::MEXICAN);
    for (const bool forgets : {false, true}) {
        Arrive();
        Object& panel = SceneHandle::live->canvasParent->AddChild("Fair");
        panel.Hide();
        panel.rect = Rect::Around({}, {900, 600});
        panel.Add<Area>();
        if (!forgets) panel.Add<CoversScene>([] { return nullptr; });
        bool hasNextCome = false;
        // Numbers beyond StarterPack put the two additions behind it in the order of what is due:
        // first the panel, then something that only notes that its turn has come.
        const auto last = static_cast<int>(Arrival::StarterPack);
        LoadData::instance->Add(static_cast<Arrival>(last + 1), [&panel] {
            panel.Show();
            return true;
        });
        // The assignment is also the answer: true says that something has come up.
        LoadData::instance->Add(static_cast<Arrival>(last + 2), [&hasNextCome] { return hasNextCome = true; });
        // The listener has to exist before the check begins, as the report is made while that
        // runs.
        const Log::Listener log;
        LoadData::instance->CheckTutorial();
        Run(1);
        EXPECT_TRUE(panel.IsShown());
        // A panel with CoversScene holds back the next in line until it is hidden. Without it the
        // map doesn't know that it is covered: the next one comes at once, and the log names the
        // panel.
        EXPECT_EQ(hasNextCome, forgets);
        const auto names = [](const std::string& message) { return message.starts_with("'Fair' covers the map"); };
        EXPECT_EQ(std::ranges::any_of(log.messages, names), forgets);
        panel.Hide();
        Run(1);
        EXPECT_TRUE(hasNextCome);
    }
}

TEST_F(ArrivalTest, InTheProgressOfAnotherDeviceThePlayerStandsWhereThatGoesOn) {
    HasWon(4);
    Arrive();
    Win(5);
    HasWon(9);
    // The win of level 5 is still noted as the last evening. It must not start a walk there in the
    // other progress, in which nine levels are won; at 0.3 seconds such a walk would still show
    // the old place.
    OtherProgress::BeginWithOtherProgress();
    Arrive(0.3f);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, PlayersWay::Here());
}

TEST_F(ArrivalTest, AfterAStreetsFeastThePlayerGoesBackToWhereTheNextStarIsAndSaysWhatItBrings) {
    const Restaurant& taqueria = RestaurantOf(GameSupport::MEXICAN);
    LooksAt(taqueria.id);
    KnownFoods::Remember(taqueria, 0);
    HasWon(taqueria.lastLevel - 1);
    Arrive();
    Win(taqueria.lastLevel);
    Arrive(0.5f);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, taqueria.lastLevel);
    Run(1);
    // A tap on an empty spot shortens the way back over the whole street. Each level here has one
    // star by now, so the next star to be had is the second one of the first level.
    Tap({0, 250});
    Run(2);
    const int first = taqueria.firstLevel;
    EXPECT_EQ(StandsAndSays(), std::pair(first, BeforeTheMissingStars("1 more level, then: Cheese!")))
        << "a tap hurries him";
    EXPECT_LT(DistanceFromMiddle(first), Canvas::width / 2);
    Run(8);
    EXPECT_EQ(StandsAndSays(), std::pair(first, ""s)) << "the neighbours' buttons are free again";
}

TEST_F(ArrivalTest, WhoeverComesBackForStarsHearsOneThingAtATimeWhatTheNextOneBrings) {
    const Restaurant& taqueria = RestaurantOf(GameSupport::MEXICAN);
    const int first = taqueria.firstLevel;
    LooksAt(taqueria.id);
    KnownFoods::Remember(taqueria, 0);
    HasWon(taqueria.lastLevel);
    // Gives second stars from the street's first level up to the given one and drops the last
    // evening, so that no walk after a win comes in between. Six seconds are enough for the words
    // to be up.
    const auto whoeverComesBack = [&](int won) {
        for (int level = first; level <= won; ++level) LevelStars::Set(level, 2);
        AfterEvening::last = AfterEvening::Result();
        Arrive(6);
        return StandsAndSays();
    };
    EXPECT_EQ(whoeverComesBack(first), std::pair(first + 1, BeforeTheMissingStars("New on the menu: Cheese!")));
    EXPECT_EQ(whoeverComesBack(first + 9),
              std::pair(first + 10, BeforeTheMissingStars(LocalizationText::GetText("mood-match"))));
    const int next = first + 12;  // the one between is hot
    EXPECT_EQ(whoeverComesBack(first + 10), std::pair(next, BeforeTheMissingStars("4 more stars here: 10 gems!")));
    // The gate asks for 65 stars, so with 60 there are 5 to go. That news goes before the gems
    // which the same level would bring.
    Purse::Change({.stars = 60}, Why::Makers);
    const auto nearTheGate = std::pair(next, "5 stars to go until the Donut Café!"s);
    EXPECT_EQ(whoeverComesBack(first + 10), nearTheGate);

    SetData::opensCalendar = true;
    // Only the arrival matters here, not the answer: the calendar is open now, and the words have
    // to wait behind it. They come after it has closed, and stay for a while only.
    whoeverComesBack(first + 10);
    ASSERT_TRUE(Find("DailyBonus(Clone)"));
    EXPECT_EQ(StandsAndSays(), std::pair(next, ""s)) << "one after the other";
    Run(10);
    CloseWindows();
    Run(7);
    EXPECT_EQ(StandsAndSays(), nearTheGate) << "it waits until one can read it";
    Run(3);
    EXPECT_EQ(StandsAndSays(), std::pair(next, ""s));
    // 60 + 5 stars pay for the gate. Nothing sends the player back for stars any more, so he
    // stands at the street's end and is silent.
    Purse::Change({.stars = 5}, Why::Makers);
    EXPECT_EQ(whoeverComesBack(first + 10), std::pair(taqueria.lastLevel, ""s)) << "before the gate that can be paid";
}

TEST_F(ArrivalTest, InAnOlderStreetTheArrowSaysWhichLevelWaitsInTheOther) {
    HasWon(19);
    GameConstan::SetlevelUnlock(40);
    // The map shows the first street, though the next level, 20, lies in the second one, which is
    // open already.
    Pen<RunningGame>.idRestaurant = GameSupport::BURGER;
    Arrive(6);
    const Ref<Object>& talk = MapController::instance->talk->Talk;
    ASSERT_TRUE(talk && talk->IsActive());
    const auto says = [&talk] { return (*talk)["txtTalk"].Get<Text>()->Shown(); };
    EXPECT_EQ(says(), "Level 20\n" + LocalizationText::GetText(Restaurants[1].name));

    UIMapHandle::Instance->OnSettings();
    SettingControler::intance->ChooseLanguage(GameSupport::ES);
    SettingControler::intance->Close();
    // The words were made in the old language. After the change they have to come up again, put
    // together anew, with the level and the restaurant's name in Spanish.
    EXPECT_TRUE(RunUntil([&talk] { return talk->IsActive(); }, 6));
    EXPECT_EQ(says(), "Nivel 20\n" + LocalizationText::GetText(Restaurants[1].name));
    // The language is shared by all tests, so it is set back.
    LocalizationText::SetLanguage("EN");
}

TEST_F(ArrivalTest, ATapHurriesThePlayerOnButOneThatGoesOnFromTheKitchenOpensNothing) {
    HasWon(4);
    Arrive();
    Win(5);
    Arrive(0);
    // Taps from the first moment on, as of a finger that hasn't stopped since the kitchen. They
    // may hurry the walk, but not open level 5, on which they land.
    for (int taps = 0; taps < 8; ++taps) TapOn(&Level(5).object, 0.1f);
    EXPECT_EQ(opened_, "");
    Run(0.4f);
    TapOn(&Level(6).object, 0.1f);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 6);
    EXPECT_EQ(opened_, "level screen") << "it would have come up by itself";

    HasWon(19);
    LooksAt(GameSupport::CAKE_SHOP);
    SetData::opensCalendar = true;
    Win(20);
    // At 0.9 seconds the calendar is due but not up yet. The player's own tap goes first, and the
    // calendar follows when the level's screen is closed.
    Arrive(0.9f);
    TapOn(&Level(21).object);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_EQ(GameSetting.Num_Levels, 21);
    EXPECT_FALSE(Find("DailyBonus(Clone)"));
    MapController::instance->levelScreen->Hide();
    Run(1);
    EXPECT_TRUE(Find("DailyBonus(Clone)")) << "what is due waits until that is closed";
}

TEST_F(ArrivalTest, AFingerThatIsOnTheNextLevelWhileThePlayerWalksThereOpensItAndWhatIsDueWaits) {
    HasWon(19);
    LooksAt(GameSupport::CAKE_SHOP);
    Arrive();
    int level = 20;
    // The moments are spread over the walk, and each round wins one more level, so each starts a
    // walk of its own.
    for (const float moment : {0.8f, 1.2f, 1.7f, 2.1f}) {
        Win(level++);
        SetData::opensCalendar = true;
        Arrive(moment);
        EXPECT_TRUE(MapController::instance->IsWalking()) << moment;
        // Win has taken the old number and raised it, so this is the level to which the player is
        // walking: in the first round 20 is won and 21 is pressed.
        const Vec2 place = Level(level).object.CanvasPosition();
        Touches::Press(1, place);
        // The finger rests for 0.2 seconds before it lifts. Were the calendar to come up in that
        // time, the release would meet it instead of the level.
        Run(0.2f);
        EXPECT_FALSE(Find("DailyBonus(Clone)")) << moment;
        Touches::Release(1, place);
        Run(1);
        EXPECT_EQ(opened_, "level screen") << moment;
        EXPECT_EQ(GameSetting.Num_Levels, level) << moment;
        EXPECT_FALSE(Find("DailyBonus(Clone)")) << moment;
        MapController::instance->levelScreen->Hide();
        Run(2);
        EXPECT_TRUE(Find("DailyBonus(Clone)")) << moment;
    }
}

TEST_F(ArrivalTest, WhatIsDueDoesNotComeUpUnseenBehindTheLoadingScreen) {
    GameUtils::SetLevel(21, 1);  // knows what the level's screen has to teach
    Pen<RunningGame>.idRestaurant = GameSupport::CAKE_SHOP;
    // Without this key today's wheel is still due. It is written when the wheel comes up, so its
    // absence at the end proves that the wheel did not open unseen.
    Preferences::DeleteKey("TIME_SPIN_WHEEL");
    AfterEvening::last->won = 20;
    ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
    Run(0.9f);
    TapOn(&Level(21).object, 2);
    TapOn(MapController::instance->levelScreen->Child("panelObject/btnPlay"), 0.1f);
    ASSERT_TRUE(LoadingAnimation::loadingScene);
    // Waits for the moment when the map is really gone. Until then it still runs behind the
    // loading screen and could bring up what is due.
    EXPECT_TRUE(RunUntil([] { return !MapController::instance; }, 10)) << "the map lives until the kitchen enters";
    EXPECT_FALSE(Preferences::HasKey("TIME_SPIN_WHEEL")) << "today's wheel is still to come";
}

TEST_F(ArrivalTest, OnTheWayToSomethingNewAndBackNothingElseComesUp) {
    Preferences::DeleteKey("TIME_SPIN_WHEEL");
    HasWon(3);
    Win(4);
    Arrive();
    EXPECT_EQ(opened_, "level screen");

    GameConstan::Learn(Feature::Upgrades);
    // An empty result stands for a visit without an evening before it. The way to level 5 must
    // still lead to the level's screen and not to the wheel, which is due all the time.
    AfterEvening::last = AfterEvening::Result();
    ComeFor(5);
    Arrive();
    EXPECT_EQ(opened_, "level screen") << "she has only been shopping or decorating";

    for (const bool knowsBooster : {false, true}) {
        if (knowsBooster) GameConstan::Learn(Booster::DoubleCoins);
        Win(5);
        Arrive();
        // As long as the booster is unknown, the level that teaches it goes first. Once it is
        // known the wheel has its turn, and the level's screen waits.
        EXPECT_EQ(opened_, knowsBooster ? "" : "level screen")
            << "the wheel waits until there is nothing else to learn";
    }
}

TEST_F(ArrivalTest, TheTruckBringsItsLollipopsBeforeTheEveningThatNeedsThem) {
    HasWon(7);
    // With the lollipop forgotten, the lesson at the truck is open again. It has to come before
    // the screen of level 8 does.
    GameConstan::Forget(Booster::Lollipop);
    AfterEvening::last = AfterEvening::Result();  // as the shop of upgrades does it
    ComeFor(8);
    Arrive();
    EXPECT_TRUE(TutorialMap::isTutorialMap);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::Truck);
    EXPECT_EQ(opened_, "");
}

TEST_F(ArrivalTest, TheWheelComesUpOnceADayIfAFreeSpinWaitsAndTeachesWithIt) {
    HasWon(9);
    for (const bool hasSpun : {true, false}) {
        // Each round of the outer loop is a new day for the wheel, with its lesson not yet given.
        // Of the four arrivals only the first without a spin may show it.
        for (const char* key : {"TIME_SPIN_WHEEL", "TutorialSpinWheel", "WheelDate"}) Preferences::DeleteKey(key);
        if (hasSpun) WheelDay::saveTime();
        for (const bool isFirstToday : {true, false}) {
            Win(8);
            Arrive();
            EXPECT_EQ(Stage::Find("Canvas")->Child("Wheel(Clone)")->IsActive(), isFirstToday && !hasSpun);
            EXPECT_EQ(TutorialMap::isTutorialMap, isFirstToday && !hasSpun);
        }
    }
}

TEST_F(ArrivalTest, NothingComesUpByItselfOverWhatThePlayerHasOpened) {
    HasWon(16);
    GameConstan::SetlevelUnlock(40);
    ComeFor(9);
    // The shop opens before the level's screen has come up by itself. That screen then waits for
    // as long as the shop is there, and follows within half a second of its closing.
    Arrive(0.9f);
    OnShowShop(IAP_TAB::TAB_BOOST);
    Run(3);
    EXPECT_EQ(opened_, "");
    ShopManager::intance->Close();
    Run(0.5f);
    EXPECT_EQ(opened_, "level screen");

    MapController::instance->levelScreen->Hide();
    // No new arrival follows that would start the record afresh, so it is emptied by hand.
    opened_.clear();
    Level(9).ClickButton();
    // The level was tapped a moment ago and its screen is still on its way. The shop, which came
    // later, must keep it away.
    OnShowShop(IAP_TAB::TAB_BOOST);
    Run(1);
    EXPECT_EQ(opened_, "") << "the last tap counts";
}

// The visit even goes on if a window is swept away without a word, as by the back key or a new day.
TEST_F(ArrivalTest, TheVisitGoesOnHoweverAWindowCloses) {
    // Each case names a window and the smallest change that makes it due. The functions are plain
    // pointers, so they can use shared state only.
    const struct {
        const char* window;
        void (*isDue)();
    } cases[] = {{"DailyBonus(Clone)", [] { SetData::opensCalendar = true; }},
                 {"NightReward", [] { SupportEndless::KEY_LEVEL_ENDLESS = 2; }},
                 {"NightShift", [] { GameSupportUI::comesFor->StateEndless = MapReturn::Upgrade; }},
                 {"Wheel(Clone)",
                  [] {
                      GameConstan::Learn(Feature::Wheel);
                      Preferences::DeleteKey("TIME_SPIN_WHEEL");
                  }},
                 {"QuestWeekend(Clone)",
                  [] {
                      // A Saturday at noon. The wheel's time is set to the last second of that
                      // day, so the wheel doesn't come first, and without its own key the quest of
                      // the weekend is due.
                      WallClock::Set({2024, 5, 18, 12});
                      Preferences::SetString("TIME_SPIN_WHEEL", "2024-05-18 23:59:59");
                      Preferences::DeleteKey("TIME_LEFT_NEXT_QUEST_WEEKEND");
                  }},
                 {"ComingSoon(Clone)", [] { LevelStars::Set(Restaurants.back().lastLevel, 1); }}};
    HasWon(20);
    GameConstan::SetlevelUnlock(40);
    for (const auto& [window, isDue] : cases) {
        SCOPED_TRACE(window);
        ComeFor(18);
        isDue();
        AfterEvening::last->won = 17;
        Arrive(5);
        ASSERT_TRUE(Find(window));
        EXPECT_EQ(opened_, "");
        // The window is hidden directly, past its own buttons and whatever they would do on
        // closing. The visit has to notice that by itself.
        Find(window)->Hide();
        // Takes back what made the window due, or it would stand in line again.
        SetData::opensCalendar.Forget();
        SupportEndless::KEY_LEVEL_ENDLESS.Forget();
        Run(1);
        // After the news of what is coming no level follows, since the last one is won. Each other
        // window gives way to the level's screen.
        EXPECT_EQ(opened_, std::string_view(window) == "ComingSoon(Clone)" ? "" : "level screen");
    }
}

TEST_F(ArrivalTest, WhoeverTriesAgainStandsBeforePlayAtOnce) {
    HasWon(9);
    Preferences::DeleteKey("TIME_SPIN_WHEEL");
    GameConstan::Learn(Feature::LostHeart);
    TimerHeart::isHeartAnimation = true;
    ComeFor(10, true);
    ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
    // After 0.2 seconds the level's screen must be there already. Another try doesn't wait for its
    // turn behind the wheel, the lesson or the lost heart, and none of them may come up later over
    // it.
    Run(0.2f);
    EXPECT_TRUE(MapController::instance->levelScreen->IsShown());
    Run(5);
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    // The wish for another try is used up by this visit, so it doesn't open the level once more.
    EXPECT_FALSE(LoadData::instance->comesFor.isAnotherTry);
    EXPECT_FALSE(TimerHeart::isHeartAnimation) << "it has flown off meanwhile";
}

TEST_F(ArrivalTest, WhoeverTriesAgainFindsTheLevelThoughARestaurantCanBeOpened) {
    HasWon(40);
    GameConstan::SetlevelUnlock(40);
    // 45 stars are the whole price of the next restaurant, so its window is due in both rounds.
    // Another try goes before it; without one the restaurant's window comes up instead of the
    // level.
    Purse::Change({.stars = 45}, Why::Makers);
    TimerHeart::isHeartAnimation = false;
    for (const bool triesAgain : {true, false}) {
        ComeFor(12, triesAgain);
        ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
        Run(4);
        EXPECT_EQ(MapController::instance->levelScreen->IsShown(), triesAgain);
        EXPECT_EQ(UnlockRestaurant::intance != nullptr, !triesAgain);
    }
}

TEST_F(ArrivalTest, WhoeverLooksAtTheGoalsInBetweenMissesNothing) {
    SetData::opensCalendar = true;
    HasWon(20);
    GameConstan::SetlevelUnlock(40);
    ComeFor(18);
    AfterEvening::last->won = 17;
    Arrive(4);
    const auto tap = [](const char* path, float wait) { TapOn(Stage::Find("Canvas")->Child(path), wait); };
    tap("DailyBonus(Clone)/Fit/panelObject/btnClaim", 1.5f);
    // Leaves the calendar by way of the shop while its reward is still flying. The goals that open
    // from there lie over the calendar, so closing them must lead back to it, and the level may
    // only follow after its own button has closed it.
    tap("TopBar/Coins/addCoins", 1);  // while the purse catches the coins
    tap("IAPScreen(Clone)/panelObject/Page0/Note/Way0", 1.5f);
    ASSERT_TRUE(Find("Goals(Clone)"));
    tap("Goals(Clone)/panelObject/btnClose", 1);
    EXPECT_TRUE(Find("DailyBonus(Clone)"));
    EXPECT_EQ(opened_, "") << "the calendar is still open";
    tap("DailyBonus(Clone)/objFX/btnOK", 1);
    EXPECT_FALSE(Find("DailyBonus(Clone)"));
    EXPECT_EQ(opened_, "level screen");
}

TEST_F(ArrivalTest, WhileALevelOpensTheMapHearsNothingElse) {
    HasWon(20);
    LooksAt(GameSupport::CAKE_SHOP);
    for (const char* other : {"Switcher/btnBefore", "Switcher/btnNavi", "LowerRight/btnAchievements",
                              "LowerLeft/wheelButton", "Right/btnSettings"}) {
        Arrive();
        const Object* canvas = Stage::Find("Canvas");
        TapOn(&Level(18).object, 0.1f);
        // Only 0.1 seconds after level 18 was tapped, before its screen is there. Neither this
        // button nor level 17 may take effect: the first tap decides, and the street stays the
        // same.
        TapOn(canvas->Child(other), 0.1f);
        TapOn(&Level(17).object);
        EXPECT_EQ(opened_, "level screen");
        EXPECT_EQ(GameSetting.Num_Levels, 18);
        EXPECT_EQ(GridMapControl::instance->restaurant.id, GameSupport::CAKE_SHOP) << other;
        for (const char* popup : {"Goals(Clone)", "Wheel(Clone)", "Settings(Clone)", "panelNavi"})
            EXPECT_FALSE(Find(popup)) << other;
    }
}

TEST_F(ArrivalTest, WhoeverHasWonLevel220StandsAt221) {
    HasWon(219);
    Arrive(0.1f);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 220);
    // Sets the star only and not the open level, which stays at 220. The next arrival has to work
    // out 221 from the stars.
    LevelStars::Set(220, 1);
    Arrive(0.1f);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 221);
}

TEST_F(ArrivalTest, WhoeverLeftTheLastLevelBehindForGemsHasFinishedItsStreet) {
    const int parlour = RestaurantOf(GameSupport::ICE_CREAM).Endless();
    HasWon(249);
    Arrive(0.1f);
    EXPECT_FALSE(SupportEndless::GetLevelRestaurant(parlour));
    // Again only the star is set. The arrival has to find that all of the street's levels are won,
    // and mark it as finished for the endless play.
    LevelStars::Set(250, 1);
    Arrive(0.1f);
    EXPECT_TRUE(SupportEndless::GetLevelRestaurant(parlour));
}

TEST_F(ArrivalTest, TheLevelThatThePlayerLeftOpensAgain) {
    HasWon(15);
    // 15 levels are won, so the way on would be 16. The level from which the player comes goes
    // before that.
    ComeFor(13);
    Arrive();
    EXPECT_EQ(GameSetting.Num_Levels, 13);
    EXPECT_LT(DistanceFromMiddle(13), Canvas::width / 2);
}

TEST_F(ArrivalTest, InAnotherStreetTheMapShowsHowFarThePlayerHasCome) {
    HasWon(29);
    GameConstan::SetlevelUnlock(40);
    // The remembered place belongs to the street that is left. In the next one the map has to show
    // the newest level, 30, in the middle.
    GameSupportUI::comesFor->levelScroll = 5;
    Arrive();
    TapOn(Stage::Find("Canvas/Switcher/btnAfter"), 2);
    ASSERT_EQ(GridMapControl::instance->restaurant.id, GameSupport::CAKE_SHOP);
    EXPECT_LT(DistanceFromMiddle(30), 1);
}

TEST_F(ArrivalTest, TheWayFromStreetToStreetEndsAtTheOpenGate) {
    HasWon(40);
    GameConstan::SetlevelUnlock(40);
    Purse::Change({.stars = 45}, Why::Makers);
    GameConstan::Forget(Feature::NextStreet);
    Arrive(4);
    // The cook leads there in three steps, and the offer must not come up before the last one is
    // done.
    for (int words = 0; words < 3; ++words) {
        ASSERT_TRUE(TutorialMap::isTutorialMap);
        EXPECT_FALSE(UnlockRestaurant::intance);
        FollowCook(3);
    }
    EXPECT_TRUE(UnlockRestaurant::intance);
}

TEST_F(ArrivalTest, TheNextRestaurantOpensForItsPrice) {
    HasWon(40);
    LooksAt(GameSupport::CAKE_SHOP);
    // One star less than the price of 45. The visit then goes on as usual, to the level.
    Purse::Change({.stars = 44}, Why::Makers);
    ComeFor(40);
    Arrive();
    EXPECT_FALSE(UnlockRestaurant::intance) << "one star is missing";
    EXPECT_EQ(opened_, "level screen");

    Purse::Change({.stars = 1}, Why::Makers);
    ComeFor(40);
    Arrive();
    ASSERT_TRUE(UnlockRestaurant::intance);
    EXPECT_EQ(opened_, "") << "one thing at a time";

    // Two taps without any time between them, as by a quick finger. The price may be taken once
    // only, so 45 - 45 leaves 0, and the open levels reach to 70, the end of the new street.
    UnlockRestaurant::intance->ClickButton();
    UnlockRestaurant::intance->ClickButton();
    EXPECT_EQ(GameConstan::GetStar(), 0);
    EXPECT_EQ(GameConstan::GetLevelUnlock(), 70);
    Run(7);
    EXPECT_EQ(GridMapControl::instance->restaurant.firstLevel, 41);
    EXPECT_FALSE(GridMapControl::instance->house->Child("Veil")) << "the new house is unveiled";
    EXPECT_FALSE(LoadData::instance->buleBg->IsShown()) << "and the map may be used";
    EXPECT_TRUE(Level(41).unlock);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 41);
}

TEST_F(ArrivalTest, WhoLacksStarsForTheNextRestaurantIsLedToOne) {
    HasWon(40);
    // Levels 1 to 20 get their second star, 21 to 40 keep one. With all 40 won the first missing
    // star is therefore at 21.
    HasWon(20, 2);
    GameConstan::SetlevelUnlock(40);
    // The map leads to the second star, where all levels are won; before that to the next level.
    const struct { int open, leadsTo; } cases[] = {{41, 21}, {30, 30}};
    for (const auto& [open, leadsTo] : cases) {
        GameConstan::SetLevelOpen(open);
        // Takes the wins from the first open level on away. With 30 open, 30 to 40 are no longer
        // won, so the next level goes before second stars; with 41 the loop does nothing.
        for (int level = open; level <= 40; ++level) LevelStars::Forget(level);
        Pen<RunningGame>.idRestaurant = GameSupport::BURGER;
        Arrive();
        UnlockRestaurant::ShowUnlockRes(GameSupport::MEXICAN);
        UnlockRestaurant::intance->ClickButton();
        Run(3);
        EXPECT_EQ(opened_, "level screen");
        EXPECT_EQ(GameSetting.Num_Levels, leadsTo);
    }
}

TEST_F(ArrivalTest, AGateWithEnoughStarsTellsWhichLevelIsMissing) {
    HasWon(67);
    LooksAt(GameSupport::MEXICAN);
    // 90 stars are more than enough, but only 67 of the street's 70 levels are won. So the sign
    // counts levels now, and the button leads to 68, the first that is missing.
    Purse::Change({.stars = 90}, Why::Makers);
    Arrive();
    Object& sign = *GridMapControl::instance->iconUnlockRes;
    EXPECT_EQ(sign["txtStar"].Get<Text>()->Shown(), "67/70");
    EXPECT_EQ(sign.Get<Image>()->Shown()->name, "map/parts/sign-levels");
    sign.Get<RestaurantId>()->ClickButton();
    EXPECT_EQ(UnlockRestaurant::intance->txtGotoPlay->Shown(), LocalizationText::Format("551", 68));
    Run(1);
    TapOn(&UnlockRestaurant::intance->btnUnlock->object, 2);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_EQ(GameSetting.Num_Levels, 68);
}

TEST_F(ArrivalTest, GateAndSignStandInTheLightOfTheirStreetAndTheTruckLooksOpen) {
    HasWon(67);
    for (const auto& [restaurant, isNight] : {std::pair{GameSupport::BURGER, false}, {GameSupport::DONUT, true}}) {
        Pen<RunningGame>.idRestaurant = restaurant;
        Arrive(0);
        Object& street = GridMapControl::instance->object["Street"];
        // A plain Colour leaves a picture as it is drawn. By night gate and sign get another one,
        // but the truck and the sign's numbers never do.
        for (const char* thing : {"Gate", "iconUnlockRes"})
            EXPECT_EQ(street[thing].GetBelow<Image>()->colour != Colour{}, isNight) << thing << " in " << restaurant;
        EXPECT_EQ(street["carCupcake"].GetBelow<Image>()->colour, Colour{}) << "the truck looks closed";
        EXPECT_EQ(street["iconUnlockRes/txtStar"].Get<Text>()->colour, Colour{}) << "the sign can't be read";
    }
}

TEST_F(ArrivalTest, TheSignSaysWhatTheNextGateStillAsksForAndTheBarHasTheStreetsOwnStars) {
    // Stars come first on the sign as long as they are too few. If they suffice, it counts levels
    // until the street is done, and then it shows the stars again on another board.
    const struct {
        int won, stars;
        const char *words, *board;
    } cases[] = {{67, 20, "20/65", "map/parts/sign"},
                 {67, 90, "67/70", "map/parts/sign-levels"},
                 {70, 90, "90/65", "map/parts/sign-met"}};
    LooksAt(GameSupport::MEXICAN);
    for (const auto& [won, stars, words, board] : cases) {
        HasWon(won);
        Purse::Set(&ModelReward::stars, stars);
        Arrive(0);
        Object& sign = *GridMapControl::instance->iconUnlockRes;
        EXPECT_EQ(sign["txtStar"].Get<Text>()->Shown(), words);
        EXPECT_EQ(sign.Get<Image>()->Shown()->name, board);
        // 40 levels belong to the streets before, so with one star each 67 wins make 27 of the 90
        // stars here.
        EXPECT_EQ(Mapcontenner::intane->txtStars->Shown(), fmt::format("{}/90", won - 40));
        Pen<RunningGame>.idRestaurant = GameSupport::DONUT;
        Arrive(0);
        EXPECT_EQ(Mapcontenner::intane->txtStars->Shown(), words) << "a closed restaurant has none yet";
        // The next round expects the map in this street again.
        Pen<RunningGame>.idRestaurant = GameSupport::MEXICAN;
    }
}

TEST_F(ArrivalTest, WhoeverBeginsToPlayFindsTheDaysPresentBeforeAnythingElseThatIsTapped) {
    HasWon(20);
    LooksAt(GameSupport::CAKE_SHOP);
    SetData::opensCalendar = true;
    // After 0.6 seconds the calendar hasn't come up yet. The first tap brings it up, and the panel
    // that the tap was meant for stays shut.
    Arrive(0.6f);
    TapOn(&Mapcontenner::intane->object["btnNavi"], 1.5f);
    EXPECT_TRUE(Find("DailyBonus(Clone)"));
    EXPECT_FALSE(ScrollNavication::intance->panelNavi->IsShown());
}

// On a tablet, a usual screen and a long phone.
TEST_F(ArrivalTest, WhereverTheMapRestsTheSignIsWholeAndThePlayerHidesNoTruck) {
    constexpr Rect kPlayer{-46, 22, 92, 176};  // above the middle of a button
    HasWon(Restaurants.front().lastLevel);     // the truck comes
    for (const float width : {1024.0f, Canvas::kDrawnWidth, 1707.0f}) {
        Canvas::width = width;
        const auto isWhole = [width](const Rect& thing) {
            // At each edge a thing has to be wholly on one side, seen or unseen. At a width of
            // 1024 the right edge is at 512: something from 500 to 600 is cut and fails, while
            // from 520 to 600 is out of sight and passes.
            return (thing.left >= width / 2 || thing.Right() <= width / 2) &&
                   (thing.Right() <= -width / 2 || thing.left >= -width / 2);
        };
        for (const Restaurant& restaurant : Restaurants) {
            Pen<RunningGame>.idRestaurant = restaurant.id;
            Arrive(0);
            const GridMapControl& street = *GridMapControl::instance;
            const auto onCanvas = [](const Object& thing, const Rect& its) {
                const Vec2 at = thing.CanvasPosition();
                return Rect{at.x + its.left, at.y + its.bottom, its.width, its.height};
            };
            for (int level = restaurant.firstLevel; level <= restaurant.lastLevel; ++level) {
                SCOPED_TRACE(fmt::format("level {}, {} wide", level, width));
                // Brings the map to rest at each level in turn. Near a street's end it can't be
                // brought to the middle, so each place is measured afresh.
                LoadData::instance->ScrollTo(Level(level).object);
                const Object& truck = street.object["Street/carCupcake"];
                const Rect itsRoom = onCanvas(truck, truck.rect);
                EXPECT_TRUE(isWhole(Covers(truck))) << "with what it offers";
                // The figure may stand in front of less than a fifth of the truck's own area.
                EXPECT_LT(Overlap(onCanvas(Level(level).object, kPlayer), itsRoom),
                          0.2f * itsRoom.width * itsRoom.height);
                if (!street.iconUnlockRes) continue;
                const Rect sign = onCanvas(*street.iconUnlockRes, street.iconUnlockRes->rect);
                EXPECT_TRUE(isWhole(sign));
            }
        }
    }
    // The width is shared by all tests, so it goes back to the usual one.
    Canvas::width = Canvas::kDrawnWidth;
}

TEST_F(ArrivalTest, WhoeverIsLedBackForAStarSeesTheNewestLevelToo) {
    constexpr int kBackAt = 142, kNewest = 151;
    LooksAt(GameSupport::SUSHI);
    HasWon(kNewest - 1);
    Arrive(0);
    LoadData::instance->ScrollTo(Level(kBackAt).object);
    // Both must be at least 50 inside the canvas edge, though the map was only asked to show the
    // older one.
    for (const int level : {kBackAt, kNewest})
        EXPECT_LT(std::abs(Level(level).object.CanvasPosition().x), Canvas::width / 2 - 50) << level;
}

TEST_F(ArrivalTest, WhereverTheMapComesToRestTheButtonsAtItsEdgesHideNeitherTheCookNorTheNewestLevel) {
    constexpr int kCook = 145, kNewest = 151;
    constexpr float kButtons = 130;
    LooksAt(GameSupport::SUSHI);
    const auto seesBoth = [&](int newest) {
        // ASSERT leaves only this function and not the test, so the other starting places are
        // still tried.
        ASSERT_EQ(WhereThePlayerStands()->idLevel, kCook);
        for (const int level : {kCook, newest})
            EXPECT_LT(DistanceFromMiddle(level), Canvas::width / 2 - kButtons) << level;
    };
    // The player may have left the map at no special place, at the newest level or close to the
    // cook. Wherever that was, both levels have to be clear of the 130 at each side that the
    // buttons take.
    for (const int left : {0, kNewest, 147}) {
        SCOPED_TRACE(left);
        HasWon(kNewest - 1);
        Purse::Set(&ModelReward::stars, 29);
        GameSupportUI::comesFor = MapReturn{.levelScroll = left};
        Arrive(0);
        seesBoth(kNewest);
    }
    Win(kNewest);
    Purse::Set(&ModelReward::stars, 30);
    Arrive(6);
    seesBoth(kNewest + 1);
}

// At every level, on the first way through the streets and on the way back for second stars, in windows of all shapes.
TEST_F(ArrivalTest, TheCooksWordsHideNeitherLevelsNorTheSignThatTheyTalkOfNorRestaurantGateOrTruck) {
    constexpr std::array kWidths{1024.0f, Canvas::kDrawnWidth, 1707.0f};
    for (const bool comesBack : {false, true})
        for (int level = 1; level <= Restaurants.back().lastLevel; ++level) {
            // The widths take turns, and the way back is shifted by one: level 1 is seen at the
            // usual width first and at 1707 on its way back. So each level meets two of the three
            // without the time that all of them would cost.
            Canvas::width = kWidths.at(static_cast<std::size_t>(level + comesBack) % kWidths.size());
            SCOPED_TRACE(fmt::format("level {}, {} wide{}", level, Canvas::width, comesBack ? ", again" : ""));
            const Restaurant& restaurant = RestaurantOfLevel(level);
            LooksAt(restaurant.id);
            HasWon(level - 1, comesBack ? 2 : 1);
            // On the first way this level and those after it have no star yet. On the way back
            // they have one, those before it two, so this is where the next star is missing.
            for (int other = level; other <= restaurant.lastLevel; ++other) LevelStars::Set(other, comesBack ? 1 : 0);
            if (comesBack) GameConstan::SetLevelOpen(restaurant.lastLevel + 1);
            Arrive(0);
            const Ref<Object>& talk = MapController::instance->talk->Talk;
            if (!RunUntil([&talk] { return talk && talk->IsShown(); }, 6)) continue;  // there is nothing to say
            const Rect paper = Covers((*talk)["Paper"]);
            const auto isFree = [&paper](const Rect& room, float touched) {
                // Compares areas: at 0.05 a level's room of 84 by 78, which is 6552, may be
                // covered by about 327.
                return Overlap(paper, room) <= touched * room.width * room.height;
            };
            const GridMapControl& street = *GridMapControl::instance;
            constexpr float kCorner = 0.05f, kRim = 0.12f;
            for (const Ref<DragSelectLevel>& other : street.dragLevel)
                EXPECT_TRUE(isFree(Rect::Around(other->object.CanvasPosition(), {84, 78}), kCorner)) << other->idLevel;
            for (const auto* signs : {&street.itemUnlockHandle, &street.secondStars})
                for (const auto& [its, sign] : *signs)
                    EXPECT_TRUE(!sign->IsShown() || isFree(Covers(*sign), kCorner)) << "the sign of level " << its;
            const Ref<Object> truck = street.object["Street/carCupcake"];
            for (const Ref<Object>& shown : {street.house, street.gate, truck})
                EXPECT_TRUE(!shown || isFree(Covers(*shown), kRim)) << shown->name;
        }
    Canvas::width = Canvas::kDrawnWidth;
}

TEST_F(ArrivalTest, OnlyTheLevelWhereTheCookStandsCalls) {
    constexpr int kNewest = 151;
    LooksAt(GameSupport::SUSHI);
    HasWon(kNewest - 1);
    // Which number of stars sends the player back is worked out elsewhere, so stars are added one
    // at a time until the way no longer leads to the newest level. The check after the loop stops
    // the test if that never happens.
    for (int missing = 0; missing < 130; ++missing) {  // until a second star is due on the way
        Purse::Change({.stars = 1}, Why::Makers);
        if (PlayersWay::Here() != kNewest) break;
    }
    ASSERT_NE(PlayersWay::Here(), kNewest);
    Arrive();
    for (const Ref<DragSelectLevel>& level : GridMapControl::instance->dragLevel)
        EXPECT_EQ(level->object["Breath"].IsShown(), &*level == WhereThePlayerStands()) << level->idLevel;
    EXPECT_TRUE(Level(kNewest).txtLevelOpen->object.IsShown()) << "the new one is marked, too";

    // Starts each time in the first street, waits for the given time, taps a part of the switcher
    // and tells in which street the map ends up.
    const auto taps = [this](const std::string& part, float after) {
        Pen<RunningGame>.idRestaurant = GameSupport::BURGER;
        Arrive(after);
        TapOn(Stage::Find("Canvas/Switcher/" + part), 4);
        return GridMapControl::instance->restaurant.id;
    };
    EXPECT_EQ(taps("Call", 4), GameSupport::SUSHI) << "his call leads over all streets between";
    EXPECT_EQ(taps("btnAfter", 4), GameSupport::SUSHI) << "so does the arrow on which it hangs";
    // After 12 seconds the call has gone, and the same arrow leads only to the next street.
    EXPECT_EQ(taps("btnAfter", 12), GameSupport::CAKE_SHOP) << "he doesn't call for ever";
}

TEST_F(ArrivalTest, BehindAClosedGateThatCanBeOpenedTheNextOneLeadsBackToIt) {
    HasWon(40);
    GameConstan::SetlevelUnlock(40);
    // 65 stars would pay for the Donut Café, but the gate before it is still shut. So that window
    // names the Taqueria on its button, and the tap leads to the Taqueria's own offer.
    Purse::Change({.stars = 65}, Why::Makers);
    Arrive();
    UnlockRestaurant::intance->ClosedPopup();
    Run(1);
    UnlockRestaurant::ShowUnlockRes(GameSupport::DONUT);
    EXPECT_EQ(UnlockRestaurant::intance->txtGotoPlay->Shown(),
              LocalizationText::GetText(RestaurantOf(GameSupport::MEXICAN).name));
    Run(1);
    TapOn(&UnlockRestaurant::intance->btnUnlock->object, 3);
    ASSERT_TRUE(UnlockRestaurant::intance);
    EXPECT_EQ(UnlockRestaurant::intance->txtName->Shown(),
              LocalizationText::GetText(RestaurantOf(GameSupport::MEXICAN).name));
    EXPECT_EQ(GridMapControl::instance->restaurant.id, GameSupport::MEXICAN);
}

TEST_F(ArrivalTest, WhatIsDueBesidesANewRestaurantComesUpAfterIt) {
    HasWon(40);
    LooksAt(GameSupport::CAKE_SHOP);
    Purse::Change({.stars = 45}, Why::Makers);
    Arrive();
    ASSERT_TRUE(UnlockRestaurant::intance);
    // The calendar becomes due only when the offer is already up. It has to wait through the
    // purchase and the unveiling of the new house, which are still going on after 4 seconds and
    // over after 7.
    SetData::opensCalendar = true;
    UnlockRestaurant::intance->ClickButton();
    Run(4);
    EXPECT_FALSE(Find("DailyBonus(Clone)"));
    Run(3);
    EXPECT_TRUE(Find("DailyBonus(Clone)"));
}

TEST_F(ArrivalTest, OfSeveralThingsTheFirstComesUpAndTheRestWaits) {
    HasWon(15);
    // 17 stars pay for the second restaurant, so the lesson that leads there is due as well as the
    // level. The lesson goes first, and the level follows when it has ended.
    Purse::Change({.stars = 17}, Why::Makers);
    GameConstan::Forget(Feature::NextRestaurant);
    ComeFor(15);
    Arrive();
    EXPECT_TRUE(TutorialMap::isTutorialMap);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::ToNextRestaurant);
    EXPECT_FALSE(UnlockRestaurant::intance);
    EXPECT_EQ(opened_, "");

    TutorialMap::instance->FinishTutorial(Feature::NextRestaurant);
    Run(0.5f);
    EXPECT_FALSE(UnlockRestaurant::intance) << "the second restaurant doesn't offer itself";
    EXPECT_EQ(opened_, "level screen");
}

TEST_F(ArrivalTest, TheCooksGiftWaitsWhileSomethingElseComesUp) {
    GameConstan::Forget(Feature::RatingGift);
    SetData::opensCalendar = true;
    HasWon(12);
    Win(13);
    Arrive();
    // Calendar and gift are both due, and the calendar wins. The gift isn't lost by that: it comes
    // with the next arrival, after level 14, when the calendar has been claimed.
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    ASSERT_TRUE(Find("DailyBonus(Clone)"));
    Stage::FindComponent<DailyBonus>()->ClaimButton(1);
    Run(1);

    Win(14);
    Arrive();
    EXPECT_TRUE(TutorialMap::isTutorialMap);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::RatingGift);
}

TEST_F(ArrivalTest, AfterTheLastLevelThePlayerHearsOnceOfWhatIsComing) {
    constexpr int kLast = Restaurants.back().lastLevel;
    HasWon(kLast - 1);
    GameConstan::SetlevelUnlock(kLast);
    Pen<RunningGame>.idRestaurant = Restaurants.back().id;
    Win(kLast);
    // The same state twice: the news comes with the first arrival and is remembered, so the second
    // one shows nothing at all.
    for (const bool isTold : {true, false}) {
        Arrive(5);
        EXPECT_EQ(Stage::FindComponent<UIComingSoon>() != nullptr, isTold);
        EXPECT_EQ(WhereThePlayerStands(), &Level(kLast));
        EXPECT_EQ(opened_, "");
    }
}

TEST_F(ArrivalTest, TheNextRestaurantCanBeOpenedBeforeItsDoor) {
    HasWon(15);
    Purse::Change({.stars = 17}, Why::Makers);
    Pen<RunningGame>.idRestaurant = GameSupport::CAKE_SHOP;
    Arrive();
    // Forgotten only after the arrival, so that the lesson doesn't come up in this visit. In the
    // next one it would be due, with 17 stars in the purse, but the gate is open by then.
    GameConstan::Forget(Feature::NextRestaurant);
    GridMapControl::instance->object["Street/House"].Get<RestaurantId>()->ClickButton();
    ASSERT_TRUE(UnlockRestaurant::intance);
    UnlockRestaurant::intance->ClickButton();
    Run(2);
    EXPECT_TRUE(Level(16).unlock);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 16);

    Purse::Change({.stars = 17}, Why::Makers);
    Arrive();
    EXPECT_FALSE(TutorialMap::isTutorialMap) << "nobody leads to an open gate";
}

TEST_F(ArrivalTest, OnThePanelOfRestaurantsOnlyTheNextOneShinesAndEachLockTellsWhatItTakes) {
    HasWon(70);
    GameConstan::SetlevelUnlock(70);
    Purse::Change({.stars = 80}, Why::Makers);
    Pen<RunningGame>.idRestaurant = GameSupport::BURGER;
    Arrive();
    UnlockRestaurant::intance->Close();
    Run(1);
    const auto open = [] {
        ScrollNavication::intance->ClickButton();
        Run(1);
    };
    const auto item = [](int restaurant) -> Object& {
        // The items count from 0, so restaurant 1 is Item0.
        return (*ScrollNavication::intance->viewGridNavi)["Item" + std::to_string(restaurant - 1)];
    };
    open();
    const auto starOf = [&](int restaurant) { return item(restaurant)["Closed/iconStar"].Get<Image>()->colour; };
    // Each restaurant after the next one has its star in another colour, although the number of
    // stars beside it may already be enough, as the deli's 80/65 shows.
    for (int restaurant = GameSupport::DONUT + 1; restaurant <= GameSupport::ICE_CREAM; ++restaurant)
        EXPECT_NE(starOf(restaurant), starOf(GameSupport::DONUT)) << "it can't be opened yet: " << restaurant;
    const auto stars = [&](int restaurant) { return item(restaurant)["Closed/txtStar"].Get<Text>()->Shown(); };
    EXPECT_EQ(stars(GameSupport::DONUT), "80/65");
    EXPECT_EQ(stars(GameSupport::DELI), "80/65");

    const Object& badge = item(GameSupport::ICE_CREAM)["New"];
    EXPECT_TRUE(badge.IsShown()) << "the newest one, until somebody has had a look";
    TapOn(&item(GameSupport::ICE_CREAM));
    EXPECT_FALSE(badge.IsShown());
    UnlockRestaurant::intance->ClosedPopup();
    Run(1);

    open();
    TapOn(&item(GameSupport::PIZZA));
    ASSERT_TRUE(UnlockRestaurant::intance);
    UnlockRestaurant::intance->ClickButton();
    // A restaurant further on can't be bought, and the tap on its button costs nothing. The next
    // one takes its 65 from the 80 stars, which leaves 15.
    EXPECT_EQ(GameConstan::GetStar(), 80);
    Run(1);
    open();
    TapOn(&item(GameSupport::DONUT));
    UnlockRestaurant::intance->ClickButton();
    EXPECT_EQ(GameConstan::GetStar(), 15);
    Run(6);
    EXPECT_EQ(GridMapControl::instance->restaurant.id, GameSupport::DONUT);
}

TEST_F(ArrivalTest, TheNewestRestaurantIsNewUntilItWasTappedOrReached) {
    const auto isShown = [](bool taps) {
        // A fresh sign is made at each call, so what a tap has changed must be stored outside of
        // it for the last check to hold.
        auto& sign = Stage::Scene().AddChild().Add<NewRestaurant>();
        Run(0.1f);
        const bool wasShown = sign.object.IsShown();
        if (taps) sign.ClickButton();
        return wasShown;
    };
    // Level 221 is the first of the newest restaurant. Whoever has got there doesn't need the
    // sign, even if it was never tapped.
    GameConstan::SetLevelOpen(221);
    EXPECT_FALSE(isShown(false));
    GameConstan::SetLevelOpen(220);
    EXPECT_TRUE(isShown(true));
    EXPECT_FALSE(isShown(false));
}

TEST_F(ArrivalTest, OnASteepWayThePlayerDoesNotStandInFrontOfTheLevelBefore) {
    HasWon(63);
    LooksAt(GameSupport::MEXICAN);
    Arrive();
    ASSERT_EQ(WhereThePlayerStands()->idLevel, 64);
    // The figure at level 64 reaches over the button of 63 here, and the tap has to get through to
    // the level below it.
    TapOn(&Level(63).object);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_EQ(GameSetting.Num_Levels, 63);
}

TEST_F(ArrivalTest, AFingerThatBeginsOnALevelMovesTheStreet) {
    HasWon(4);
    Arrive();
    const Vec2 from = Level(5).object.CanvasPosition();
    Touches::Press(1, from);
    // The finger goes 240 to the left in two moves. At least 200 of that must reach the street,
    // and the release must not count as a tap on the level where it all began.
    Touches::Move(1, from + Vec2{-120, 0});
    Run(0.1f);
    Touches::Move(1, from + Vec2{-240, 0});
    Touches::Release(1, from + Vec2{-240, 0});
    Run(1);
    EXPECT_EQ(opened_, "");
    EXPECT_LT(Level(5).object.CanvasPosition().x, from.x - 200);
}

TEST_F(ArrivalTest, ClosingTheOfferLeavesTheMapWhereItWas) {
    HasWon(15);
    Purse::Change({.stars = 20}, Why::Makers);
    Arrive();
    GridMapControl::instance->iconUnlockRes->Get<RestaurantId>()->ClickButton();
    ASSERT_TRUE(UnlockRestaurant::intance);
    UnlockRestaurant::intance->ClosedPopup();
    Run(1);
    EXPECT_FALSE(UnlockRestaurant::intance);
    // Looking at the offer and closing it leaves no trace: the street, the 20 stars and the 15
    // open levels are the same as before.
    EXPECT_EQ(GameSetting.idRestaurant, GameSupport::BURGER);
    EXPECT_EQ(GameConstan::GetStar(), 20);
    EXPECT_EQ(GameConstan::GetLevelUnlock(), 15);
}
}  // namespace

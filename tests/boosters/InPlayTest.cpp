// The boosters of a running level, by real taps.
#include "boosters/BoostServeFast.h"
#include "boosters/BoostStopTime.h"
#include "boosters/BuyInPlay.h"
#include "boosters/DragButtonCupcake.h"
#include "boosters/PreLevelBoost.h"
#include "core/state/LessonFlag.h"
#include "core/state/Pause.h"
#include "core/wallet/Purse.h"
#include "kitchens/common/Kitchens.h"
#include "lessons/NightHints.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/CountTimeOrder.h"
#include "level/PauseGameControll.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "store/BoosterPacks.h"
#include "store/ConfirmPopupIAP.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// Fixture for playing boosters in an opened level. A test sets a stock, brings in guests and taps
// at the button's canvas position, so a booster is used through its button and not by a direct
// call. The result is then read from the stock in GameConstan, the guests still waiting and the
// run's numbers in GameSetting.
class InPlayTest : public InKitchen {
protected:
    InPlayTest() { GameConstan::SetLevelOpen(20); }

    // Posts the difference to the present stock, so the booster ends at exactly the given number
    // of units whatever was there before: with 2 held and 0 asked for, the change is -2.
    static void Stock(const InPlayBoost& booster, int units) {
        Purse::Change({.boosters = {{booster.kind.id, units - GameConstan::GetBooster(booster.kind.id)}}}, Why::Makers);
    }
    static void Use(const InPlayBoost& booster) { Tap(booster.object.CanvasPosition()); }

    Object& OpenPause() const {
        level->PauseGame();
        Run(1);
        return (*level->popupPause)["panelObject"];
    }

    static Object& Lesson() { return TutorialBoostGamePlay::instance->object; }
    // Plays a lesson to its end and returns the steps in the order they were seen. A step that
    // lasts several looks is noted once, because it is compared with the last one noted. After 30
    // looks the loop gives up, so a lesson that gets stuck shows as a wrong list of steps and not
    // as an endless test.
    static std::vector<int> Learn() {
        std::vector<int> steps;
        for (int look = 0; look < 30 && TutorialBoostGamePlay::isTutorial; ++look) {
            const int step = TutorialBoostGamePlay::CurrentStep;
            if (steps.empty() || steps.back() != step) steps.push_back(step);
            Run(1);
            // While the cover is up the tap may land anywhere, here at the zero point. Without it
            // the lesson waits for a tap on its spot.
            Tap(Lesson()["Cover"].IsActive() ? Vec2{} : Lesson()["Spot"].CanvasPosition());
        }
        return steps;
    }
};

TEST_F(InPlayTest, WhatHelpsOnceStandsAboveTheKitchen) {
    Open(20);
    // The condition is an implication: a row that is not for use in play passes at once, and an
    // InPlay row passes when a button is registered under its id.
    for (const BoosterRow& booster : Boosters)
        EXPECT_TRUE(booster.use != BoosterRow::InPlay || InPlayBoost::buttons[booster.id])
            << booster.numbers << " has no line in scenes/BoostersInPlay.cpp";
}

TEST_F(InPlayTest, GroceriesPayEveryKitchensOrdersAndNothingIsSpentOnNobody) {
    for (const KitchenPlan* plan : KitchenPlans()) {
        const Restaurant& restaurant = RestaurantOf(plan->restaurant);
        SCOPED_TRACE(restaurant.place);
        Chance::Seed(1);  // each kitchen's guests order as if it were the first
        Open(restaurant.lastLevel);
        BoostServeFast& groceries = *BoostServeFast::instance;
        // Two units for two taps: the first serves everybody, the second finds nobody to serve, so
        // one unit must be left.
        Stock(groceries, 2);
        Guest(1);
        const std::vector<PlayerController*> waiting = Waiting();
        // Added up before the tap, while idFood still lists what each guest waits for. Codes that
        // the menu doesn't know as a dish add nothing.
        int worth = 0;
        for (const PlayerController* guest : waiting)
            for (const int code : guest->idFood)
                if (const Dish* dish = Kitchen::instance->menu.Find(code))
                    worth += guest->Pays(Kitchen::instance->PriceOf(*dish));
        Use(groceries);
        Run(0.7f);
        Use(groceries);  // all are served already
        EXPECT_GT(worth, 0);
        EXPECT_EQ(GameSetting.Current_Coins, worth);
        EXPECT_EQ(GameConstan::GetBooster(Booster::Groceries), 1);
        EXPECT_EQ(TopBar::instance->txtCoins->Shown(), std::to_string(worth) + "/1000000") << "the baskets are there";
        // The coins are checked right after the second tap, but the served guests are counted only
        // after this further moment.
        Run(0.4f);
        EXPECT_EQ(GameSetting.Current_Cus, std::ssize(waiting));
    }
}

TEST_F(InPlayTest, TheLollipopFindsTheLongestWait) {
    Open(12);
    DragButtonCupcake& lollipop = *DragButtonCupcake::instance;
    Stock(lollipop, 2);
    Guest(2);
    const std::vector<PlayerController*> guests = Waiting();
    guests[0]->waited = 12;
    // A tie at 20.5 s, both ahead of the 12 s of guests[0]. The first lollipop goes to the earlier
    // of the two, guests[1], and the second to guests[2], so guests[0] is the one left.
    guests[1]->waited = guests[2]->waited = 20.5f;
    Use(lollipop);
    EXPECT_EQ(Waiting(), (std::vector{guests[0], guests[2]}));
    Run(0.7f);
    Use(lollipop);
    EXPECT_EQ(Waiting(), std::vector{guests[0]});
    EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), 0);
    EXPECT_TRUE(lollipop.btnPlus->IsShown());
}

TEST_F(InPlayTest, AHandThatTapsOnSpendsOneLollipopAndIsOfferedNone) {
    Open(12);
    const DragButtonCupcake& lollipop = *DragButtonCupcake::instance;
    Guest(2);
    // The stock of 1 is the harder case: the first tap empties it, and the taps that follow must
    // not open the purchase popup on a player who is merely still tapping.
    for (const int stock : {3, 1}) {
        Stock(lollipop, stock);
        // Twelve taps at 0.1 s last 1.2 s, longer than the 0.7 s after which a second lollipop
        // works in the test above. To spend just one, the button has to count its quiet time from
        // the latest tap, not from the first.
        for (int tap = 0; tap < 12; ++tap) {
            Use(lollipop);
            Run(0.1f);
        }
        EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), stock - 1);
        EXPECT_FALSE(lollipop.popupBuyBoost->IsShown());
        Run(0.4f);
    }
    // The last round left the stock at 0 and the hand has rested since, so this tap counts as a
    // new wish and opens the purchase.
    Use(lollipop);
    EXPECT_TRUE(lollipop.popupBuyBoost->IsShown()) << "whoever has paused wants more";
}

// In a night shift every round brings guests with less patience, and those of the last one are still there.
TEST_F(InPlayTest, EverybodyIsHelpedByTheirOwnPatience) {
    Open(12, 1, [] { Pen<LevelSetup>.paceAtOpening.TIME_CUS = 40; });
    PlayerController& early = Guest(0);
    // Changed after the first guest has come, so the two differ: early came with 40 s of patience,
    // late gets 29 s. The assert makes sure of that before anything is concluded from it.
    Pen<LevelRun>.TIME_CUS = 29;
    PlayerController* const late = &Guest(1);
    ASSERT_EQ(late->TimeCus, 29);
    early.waited = 36;
    late->waited = 4;
    Stock(*BoostStopTime::instance, 1);
    Use(*BoostStopTime::instance);
    EXPECT_EQ(early.Patience(), 1);

    // With 36 of 40 s gone, early has 4 s left, while late has just been refilled by the happy
    // hour. The lollipop must go to early, which leaves late at the front.
    early.waited = 36;
    Stock(*DragButtonCupcake::instance, 1);
    Use(*DragButtonCupcake::instance);
    EXPECT_EQ(Waiting().front(), late) << "the other one was about to leave";
}

TEST_F(InPlayTest, HappyHourRefillsStopsTheClocksAndEnds) {
    for (const auto& [kind, refilledTo] :
         {std::pair{GoalTypes::kCoinsInTime, 0.0f}, {GoalTypes::kGuestsInTime, 6.0f}}) {
        Open(12, 1, [goal = kind] {
            Pen<LevelSetup>.isFinish = goal;
            Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 200;
            Pen<LevelSetup>.paceAtOpening.TIME_CUS = 30;
            // The bar decides how far a refill goes. At 100 percent the wait returns to 0; at 80
            // percent a fifth of the 30 s stays used up, which gives the 6 s expected in
            // refilledTo.
            Pen<LevelSetup>.PercentTimeBar = goal == GoalTypes::kCoinsInTime ? 100 : 80;
        });
        BoostStopTime& happyHour = *BoostStopTime::instance;
        Stock(happyHour, 3);
        PlayerController& first = Guest(0);
        first.SetPatience(0.3f);
        const int seconds = GameSetting.TIME_LEVEL;
        Use(happyHour);
        Run(5);
        Use(happyHour);  // a second one is spared while the first runs
        OpenPause();
        Run(20);
        level->popupPause->Hide();
        TutorialNoel::isTutorial = true;  // the cook explains something
        Run(20);
        TutorialNoel::isTutorial = false;
        // Of all this time only 5 + 4.5 = 9.5 s count for the happy hour, as neither the pause nor
        // the cook's lesson may use it up. It must therefore still be running here, with the
        // level's clock where it was at the first tap.
        Run(4.5f);
        EXPECT_EQ(GameConstan::GetBooster(Booster::HappyHour), 2);
        EXPECT_EQ(GameSetting.TIME_LEVEL, seconds);
        // Makes sure that the loop below looks at more guests than the first one, so those who
        // came in the meantime are covered too.
        ASSERT_GT(Waiting().size(), 1u);
        for (const PlayerController* guest : Waiting()) EXPECT_FLOAT_EQ(guest->waited, refilledTo);
        EXPECT_NEAR(first._OrderBanner->Get<CountTimeOrder>()->Fill(), first.Patience(), 0.01f);

        // Three more seconds bring the counted time to 12.5 s. By then the happy hour is over, and
        // both the level's clock and the guest's wait have moved on again.
        Run(3);
        EXPECT_FALSE(GameSetting.IsHappyHour());
        EXPECT_LT(GameSetting.TIME_LEVEL, seconds);
        EXPECT_GT(first.waited, refilledTo + 2);
    }
}

TEST_F(InPlayTest, HappyHourIsNotSpentOnTheLastGuestsWayOut) {
    Open(12, 1, [] { Pen<LevelSetup>.isFinish = GoalTypes::kCoins; });
    Stock(*BoostStopTime::instance, 1);
    PlayerController& last = Guest(0);
    // Sets the level's number of guests to those who have come already, so that nobody follows and
    // the guest held in last really is the last one.
    Pen<LevelRun>.CUS_NUM = GameSetting.total_cus;
    ASSERT_TRUE(RunUntil([this] { return level->door.GuestsToOrder() == 0; }, 10));
    for (PlayerController* guest : Waiting()) guest->CompleteOder();
    ASSERT_TRUE(RunUntil([&last] { return last.IsLeaving(); }, 10));
    Use(*BoostStopTime::instance);
    EXPECT_EQ(GameConstan::GetBooster(Booster::HappyHour), 1);
}

TEST_F(InPlayTest, APurchaseTakesTheExactSumOnce) {
    Open(12);
    Pen<Economy>.PriceBoost[Booster::Lollipop] = 5;
    DragButtonCupcake& lollipop = *DragButtonCupcake::instance;
    Stock(lollipop, 0);
    Use(lollipop);
    Run(1);
    EXPECT_EQ(Time::scale, 0);
    Object& panel = (*lollipop.popupBuyBoost)["panelObject"];
    // The count starts at one and can't go below it, so the first tap changes nothing and the two
    // others raise it to 3. At 5 gems each that makes 15.
    for (const char* button : {"Choice/btnSubtract", "Choice/btnAdd", "Choice/btnAdd"}) Tap(panel[button]);

    // One gem short of 15: nothing is bought, and the store is offered instead.
    Purse::Set(&ModelReward::whisk, 14);
    Tap(panel["buttonBuy"]);
    EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), 0);
    ASSERT_TRUE(Stage::FindComponent<ConfirmPopupIAP>());
    Stage::FindComponent<ConfirmPopupIAP>()->Close();
    Run(1);

    Purse::Set(&ModelReward::whisk, 15);
    Tap(panel["buttonBuy"]);
    EXPECT_EQ(GameConstan::GetGem(), 0);
    // The purse is filled again before any time passes, so a second sale would be affordable. The
    // 15 gems must survive the tap, as the popup is already on its way out.
    Purse::Set(&ModelReward::whisk, 15);
    Tap(panel["buttonBuy"]);  // while it closes
    Run(1);
    EXPECT_EQ(GameConstan::GetGem(), 15);
    EXPECT_EQ(lollipop.txtNumber->Shown(), "3");
    EXPECT_EQ(Time::scale, 1);
}

TEST_F(InPlayTest, ADearPurchaseIsConfirmedWhileTheGameStandsStill) {
    Open(12);
    Pen<Economy>.PriceBoost[Booster::Lollipop] = 60;
    Purse::Set(&ModelReward::whisk, 200);
    DragButtonCupcake& lollipop = *DragButtonCupcake::instance;
    Stock(lollipop, 0);
    Use(lollipop);
    Run(1);
    Object& panel = (*lollipop.popupBuyBoost)["panelObject"];
    Tap(panel["Choice/btnAdd"]);
    Tap(panel["buttonBuy"]);
    Run(1);
    EXPECT_EQ(GameConstan::GetGem(), 200);
    // The purchase has not happened yet, and the clock has to stay stopped under the question as
    // it did under the popup.
    EXPECT_EQ(Time::scale, 0);
    auto* question = Stage::Scene().GetBelow<UIMessageBox>();
    ASSERT_TRUE(question);
    EXPECT_NE(question->txtMessage->Shown().find("x2"), std::string::npos) << "for how many?";
    Tap(question->object["panelObject/Buttons/btnYes"]);
    Run(1);
    // Two units at 60 gems cost 120 of the 200.
    EXPECT_EQ(GameConstan::GetGem(), 80);
    EXPECT_EQ(lollipop.txtNumber->Shown(), "2");
    EXPECT_EQ(Time::scale, 1);
}

TEST_F(InPlayTest, AUnitIsTakenOnceAlsoFromThePause) {
    Open(19, 1, [] { Pen<ChosenBoosters>.useBoost[Booster::DoubleCoins] = true; });
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), 2);
    // The first pass puts NoBurning to work when the level is resumed and takes one unit of it.
    // The second taps both boosters while they are at work, which must neither switch them off nor
    // take another unit.
    for (int pauses = 0; pauses < 2; ++pauses) {
        Object& panel = OpenPause();
        for (const char* name : {"Boosters/Booster0", "Boosters/Booster1", "btnResume"}) Tap(panel[name]);
        Run(1);
        EXPECT_TRUE(GameSetting.atWork[Booster::DoubleCoins] && GameSetting.atWork[Booster::NoBurning])
            << "what is at work stays so";
        EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), 2);
        EXPECT_EQ(GameConstan::GetBooster(Booster::NoBurning), 2);
    }

    Tap(OpenPause()["Boosters/Booster2"]);
    EXPECT_TRUE(GameSetting.useBoost[Booster::FastCooking]);
    // Choosing in the pause only marks the booster in useBoost. Leaving for the map in place of
    // resuming must not put it to work, so its stock stays at 3.
    level->popupPause->Get<PauseGameControll>()->ClickBackMap();
    Run(1);
    Tap((*level->canvasParent)["LostHeart(Clone)/panelObject/Buttons/btnYes"]);
    Run(1);
    EXPECT_FALSE(GameSetting.atWork[Booster::FastCooking]) << "only who plays on from the pause uses it";
    EXPECT_EQ(GameConstan::GetBooster(Booster::FastCooking), 3);
}

TEST_F(InPlayTest, AnEmptyButtonHelpsNobodyDuringALesson) {
    Open(20);
    Stock(*DragButtonCupcake::instance, 0);
    Guest(2);
    const std::vector<PlayerController*> guests = Waiting();
    // This guest has waited longest and would be the one to go if the empty button did anything.
    guests[1]->waited = 12;
    LessonFlag running;
    running = true;
    Use(*DragButtonCupcake::instance);
    Run(0.7f);
    EXPECT_EQ(Waiting(), guests);
}

TEST_F(InPlayTest, OnlyTheLessonsUnitIsFree) {
    Tonight::Give(Booster::DoubleCoins, true);
    // The first evening uses the unit given for tonight and leaves the stock at 3. The second is
    // opened in the same way, but has to pay from the stock.
    for (const int left : {3, 2}) {
        Open(6, 1, [] { Pen<ChosenBoosters>.useBoost[Booster::DoubleCoins] = true; });
        EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), left);
    }
}

TEST_F(InPlayTest, EachLessonLeadsToItsEndEvenWithEmptyPockets) {
    // The steps run on through the three lessons, 0 to 2, 3 to 5 and 6 to 7. The number of guests
    // holds at the start of a lesson and still at its end, since nobody else may come in until it
    // is over.
    const struct {
        int level;
        Booster booster;
        int guests;
        std::vector<int> steps;
    } evenings[] = {{8, Booster::Lollipop, 1, {0, 1, 2}},
                    {10, Booster::HappyHour, 3, {3, 4, 5}},
                    {15, Booster::Groceries, 3, {6, 7}}};
    for (const auto& evening : evenings) {
        SCOPED_TRACE(evening.level);
        const BoosterRow& row = About(evening.booster);
        Preferences::SetInt(row.stock, 0);
        GameConstan::Forget(row.practice);
        Begin(evening.level);
        EXPECT_EQ(std::ssize(Waiting()), evening.guests);
        EXPECT_EQ(Learn(), evening.steps);
        EXPECT_EQ(GameSetting.total_cus, evening.guests);
        EXPECT_TRUE(GameConstan::Knows(row.practice));
        // Ten seconds after the lesson more guests must have come, which shows that the door is
        // open again.
        Run(10);
        EXPECT_GT(GameSetting.total_cus, evening.guests);
    }
}

TEST_F(InPlayTest, TheFirstAngryGuestBringsAdviceThatNeedNotBeTaken) {
    for (const bool isTaken : {false, true}) {
        Open(20);
        // Needed in both rounds, because the advice counts as known once it has been given,
        // whether it was taken or not.
        GameConstan::Forget(TutorialBoostGamePlay::kAngryKey);
        DragButtonCupcake& lollipop = *DragButtonCupcake::instance;
        Stock(lollipop, 1);
        Guest(0).SetPatience(0.15f);
        Run(isTaken ? 1 : 2.5f);
        EXPECT_TRUE(Pause::IsOn());
        Tap(isTaken ? lollipop.object.CanvasPosition() : Vec2{});
        EXPECT_TRUE(LevelState::IsInPlay());
        EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), isTaken ? 0 : 1);
        EXPECT_TRUE(GameConstan::Knows(TutorialBoostGamePlay::kAngryKey));
    }
}

TEST_F(InPlayTest, NoLollipopIsAdvisedForAGuestWhoseLastDishIsOnItsWay) {
    Open(20);
    GameConstan::Forget(TutorialBoostGamePlay::kAngryKey);
    // Nothing is left to serve to this guest, so a low patience alone must not bring the advice.
    Guest(0).idFood = {};
    Guest(0).SetPatience(0.15f);
    Run(1);
    EXPECT_FALSE(TutorialBoostGamePlay::isTutorial);
}

TEST_F(InPlayTest, WithoutLollipopsTheAdviceNamesThePlusAndThePlusSellsThem) {
    Open(20);
    GameConstan::Forget(TutorialBoostGamePlay::kAngryKey);
    DragButtonCupcake& lollipop = *DragButtonCupcake::instance;
    Stock(lollipop, 0);
    Pen<Economy>.PriceBoost[Booster::Lollipop] = 6;
    Purse::Set(&ModelReward::whisk, 5);
    Guest(0).SetPatience(0.15f);
    Run(1);
    EXPECT_FALSE(TutorialBoostGamePlay::isTutorial) << "who can't buy any is told another time";
    // Exactly the price of one lollipop. The advice that was held back at 5 gems has not been used
    // up, so the next angry guest brings it.
    Purse::Set(&ModelReward::whisk, 6);
    Guest(1).SetPatience(0.15f);
    Run(1);
    const Text& words = *TutorialBoostGamePlay::instance->object["Bubble/txtLesson"].Get<Text>();
    EXPECT_NE(words.Shown().find('+'), std::string::npos) << words.Shown();
    Tap(lollipop.btnPlus->CanvasPosition());
    EXPECT_TRUE(lollipop.popupBuyBoost->IsShown());
}
}  // namespace

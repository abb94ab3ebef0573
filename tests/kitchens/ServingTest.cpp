/*
 * Plays what happens between a finished dish and the guest: who gets it, what it earns, when it is
 * refused, warned about or thrown away, and what the screen shows meanwhile. A test opens a level,
 * gives guests their wishes, lays a dish on a plate and taps it. Wishes are an array of three
 * codes, in which a served place becomes 0. Timing matters throughout, since two taps mean
 * different things depending on the pause between them. The tests of lessons turn knowsEverything
 * off before Open, or forget a single lesson.
 */
#include <algorithm>

#include "engine/text/Text.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/common/MoveOrder.h"
#include "kitchens/seafood/TutorialRestaurant1.h"
#include "lessons/TutorialTrash.h"
#include "level/BonusController.h"
#include "level/CountTimeOrder.h"
#include "level/MenuOrder.h"
#include "level/PlusCoin.h"
#include "level/TopBar.h"
#include "numbers/OrderDeck.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/localisation/LocalizationText.h"

namespace {
class ServingTest : public InKitchen {
protected:
    // A guest who stands at the counter and wants just this.
    PlayerController& GuestWho(std::array<int, 3> wants) {
        // Each call takes the next guest, so two calls in one test give two different ones. The
        // count isn't set back by Open.
        PlayerController& guest = Guest(guests_++);
        guest.idFood = wants;
        return guest;
    }
    static void Put(int code, std::string_view plate = "Dish0") {
        // A code that isn't on the menu, such as 99, becomes bun, meat and bacon without cheese: a
        // burger that nobody can order.
        const Dish* dish = Kitchen::instance->menu.Find(code);
        InKitchen::Put(plate, dish ? dish->madeOf : FoodManage::Bun1 | FoodManage::Meat | FoodManage::Bacon);
    }
    static int Earned() { return GameSetting.Current_Coins; }

private:
    std::size_t guests_ = 0;
};

TEST_F(ServingTest, BoostersAndFestiveGuestsDoubleThePrice) {
    Open(9);
    PlayerController& guest = GuestWho({});
    for (const Dish& dish : Kitchen::instance->menu.dishes) {
        const int price = Kitchen::instance->numbers.PriceOf(dish.madeOf);
        // With a price of 0 the doubling below would hold whatever the code did.
        ASSERT_GT(price, 0) << dish.code;
        const struct {
            bool isDoubled;
            bool isFestive;
            int times;
        } cases[] = {{false, false, 1}, {true, false, 2}, {false, true, 2}, {true, true, 4}};
        // The two bonuses multiply: both together make 2 * 2 = 4 times the price, not 3.
        for (const auto& [isDoubled, isFestive, times] : cases) {
            // The same dish is wanted twice and the first place is empty, so one tap has to serve
            // the middle place and leave the last one open.
            guest.idFood = {0, dish.code, dish.code};
            guest.isNoel = isFestive;
            Pen<LevelRun>.atWork[Booster::DoubleCoins] = isDoubled;
            Put(dish.code);
            // Coins add up over all cases, so the difference is what counts.
            const int before = Earned();
            Tap("Dish0");
            EXPECT_EQ(Earned() - before, times * price) << "dish " << dish.code;
            EXPECT_EQ(guest.idFood, (std::array{0, 0, dish.code}));
            EXPECT_EQ(At("Dish0").idFood(), 0);
            EXPECT_EQ(At("Dish0").Holds(), 0u) << "the plate is free";
        }
    }
}

TEST_F(ServingTest, TwoGuestsWithTheSameWishAreServedInTurn) {
    Open(9);
    PlayerController& early = GuestWho({2, 0, 2});
    PlayerController& late = GuestWho({8, 2, 0});
    // The second guest has waited longer, 9 s against 5, and therefore comes first although the
    // other one wants the dish twice.
    early.waited = 5;
    late.waited = 9;
    Put(2);
    Put(2, "Dish1");

    Tap("Dish0");
    EXPECT_EQ(late.idFood, (std::array{8, 0, 0}));
    EXPECT_EQ(early.idFood, (std::array{2, 0, 2}));
    EXPECT_TRUE(late.Waits());

    // The longer waiting guest has no wish for dish 2 any more, so this one goes to the other, and
    // into the upper of the two places.
    Tap("Dish1");
    EXPECT_EQ(early.idFood, (std::array{0, 0, 2})) << "the uppermost first";
    Put(2);
    Tap("Dish0");
    EXPECT_FALSE(early.IsToBeServed());
}

TEST_F(ServingTest, AFrameShowsWhichOfSeveralGuestsGetsTheDish) {
    constexpr int kSoda = 8;
    Open(9);
    PlayerController& calm = GuestWho({kSoda, 0, 0});
    PlayerController& hasty = GuestWho({1, 0, 0});
    KeepOpen();
    // Anybody else at the counter gets a burger as a wish, so that only these two can compete for
    // the soda.
    for (PlayerController* other : Waiting())
        if (other != &calm && other != &hasty) other->idFood = {1, 0, 0};
    // Makes it certain who is next, whatever the two have waited so far.
    hasty.waited = calm.waited + 5;
    const auto isFramed = [](const PlayerController& guest) {
        return (*guest.objInitFood->Get<MenuOrder>()->PlaceOf(0))["Next"].IsShown();
    };
    Run(kSoon);
    EXPECT_FALSE(isFramed(calm)) << "nobody else wants it";
    // Until now one guest wanted soda and there was nothing to point out. With two, the frame goes
    // to the one who has waited 5 s longer.
    hasty.idFood = {kSoda, 0, 0};
    Run(kSoon);
    EXPECT_TRUE(isFramed(hasty));
    EXPECT_FALSE(isFramed(calm));
    EXPECT_TRUE(Kitchen::instance->object.Child("StationTag")) << "the first time it is explained";
    Tap("Drinks");
    EXPECT_TRUE(hasty.WantsNothing()) << "who was framed gets it";
}

TEST_F(ServingTest, ADishThatOnlyLacksAToppingIsNotInTheWay) {
    constexpr int kSoda = 8;
    constexpr Foods kBurger = FoodManage::Bun1 | FoodManage::Meat;
    Open(9);
    KeepOpen();
    // Makes sure that somebody stands at the counter before the wishes are handed out.
    GuestWho({});
    bool isInTheWay = false;
    LevelNews::DishInTheWay.Listen(*level, [&isInTheWay](Object&) { isInTheWay = true; });
    // The cheeseburger has to come first: isInTheWay is never set back, so the case that expects
    // silence can't follow the one that raises it.
    for (const int wish : {Kitchen::instance->menu.MadeOf(kBurger | FoodManage::Chesse)->code, kSoda}) {
        for (PlayerController* guest : Waiting()) guest->idFood = {wish, 0, 0};
        // Fills every plate of the row, because a dish is in the way only if there is no room
        // beside it.
        for (const Ref<Place>& plate : Kitchen::instance->Places(At("Dish0").row.name)) plate->Put(kBurger, {});
        Tap("Dish0");
        EXPECT_EQ(isInTheWay, wish == kSoda);
        // Keeps the tap of the next round from forming a quick pair with this one, which would bin
        // the burger.
        Run(1);
    }
}

TEST_F(ServingTest, WhatNobodyWantsIsThrownAwayByTwoQuickTaps) {
    Open(9);
    GuestWho({1, 0, 0});
    // A pause of 0.3 s makes a pair and the dish is gone; after 0.6 s the second tap counts as a
    // first one again.
    const struct {
        float pause;
        bool isGone;
    } cases[] = {{0.3f, true}, {0.6f, false}};
    for (const auto& [pause, isGone] : cases) {
        // Lets the last tap of the round before grow old.
        Run(1);
        Put(99);
        Tap("Dish0");
        EXPECT_EQ(At("Dish0").idFood(), 99) << "never by one tap";
        Run(pause);
        Tap("Dish0");
        EXPECT_EQ(At("Dish0").idFood(), isGone ? 0 : 99);
    }
    EXPECT_EQ(Earned(), 0);

    // The guest wants a burger, so three quick taps on the soda are in vain, but a glass isn't
    // emptied by them as a plate is.
    for (int tap = 0; tap < 3; ++tap) Tap("Drinks");
    EXPECT_EQ(At("Drinks/Level1/Glass0").idFood(), 8) << "a full glass stays where it is";
}

TEST_F(ServingTest, WhereNothingMayBeThrownAwayTwoQuickTapsWarnAndTwoMoreDoIt) {
    // Otherwise the lesson about the bin could step in between the taps.
    GameConstan::Learn(TutorialTrash::kKey);
    for (const float rhythm : {0.1f, 0.25f, 0.6f, 1.0f, 2.0f, 4.0f}) {
        Open(9, 1, [] { Pen<LevelSetup>.isFinish = GoalTypes::kNoBinInTime; });
        Guest(0).idFood = {1, 0, 0};
        Put(99);
        // Under this rule the quick pair that would bin the dish elsewhere only puts up the
        // warning.
        for (int tap = 0; tap < 2; ++tap) Tap("Dish0");
        EXPECT_TRUE(At("Dish0").warning);
        float waited = 0;
        // Goes on at one steady rhythm until the dish is gone, for 10 s at most. Quick taps are
        // held off at first: at 0.1 s more than a dozen pass before it goes.
        while (At("Dish0").Holds() != 0 && waited < 10) {
            Run(rhythm);
            waited += rhythm;
            Tap("Dish0");
        }
        // Throwing it away is possible after all, but at the price of breaking the evening's rule,
        // which brings up this popup.
        EXPECT_TRUE(level->verdict.popupBuyError->IsShown()) << rhythm;
        EXPECT_GT(waited, 1.4f) << "nobody has read it yet; " << rhythm;
    }
}

TEST_F(ServingTest, TheBinSaysHowADishGetsThereWhetherItIsTappedOrADishIsDraggedThere) {
    // Takes the sign away after reading it, so that the next check can't find the words of the
    // last one. Without a sign the result is empty.
    const auto says = [] {
        Object* tag = Kitchen::instance->object.Child("StationTag");
        const std::string words = tag ? (*tag)["txtWords"].Get<Text>()->Shown() : "";
        if (tag) tag->Destroy();
        return words;
    };
    for (const auto& [goal, words] :
         {std::pair(GoalTypes::kCoins, "bin-by-two-taps"), {GoalTypes::kNoBinInTime, "no-bin-till-closing"}}) {
        Open(9, 1, [goal] { Pen<LevelSetup>.isFinish = goal; });
        Guest(0).idFood = {1, 0, 0};
        Put(2);
        Tap("Bin");
        EXPECT_EQ(says(), LocalizationText::GetText(words));
        // Finger 1 goes from plate to bin in one stroke. Dragging explains the same as a tap on
        // the bin does and leaves the dish on its plate.
        const Vec2 dish = MiddleOf(Station("Dish0/Tap")), bin = MiddleOf(Station("Bin/Tap"));
        Touches::Press(1, dish);
        Touches::Move(1, bin);
        Touches::Release(1, bin);
        EXPECT_EQ(says(), LocalizationText::GetText(words));
        EXPECT_NE(At("Dish0").Holds(), 0u);
    }
}

TEST_F(ServingTest, WhoTapsHastilyAndCooksOnThrowsNothingAway) {
    GameConstan::Learn(TutorialTrash::kKey);
    Open(9, 1, [] { Pen<LevelSetup>.isFinish = GoalTypes::kNoBinInTime; });
    PlayerController& guest = GuestWho({1, 0, 0});
    // Wishes are set again each time, since guests may have come in meanwhile who want the very
    // dish on the plate.
    const auto tapInVain = [this](int taps) {
        for (PlayerController* one : Waiting()) one->idFood = {1, 0, 0};
        for (int tap = 0; tap < taps; ++tap) Tap("Dish0");
    };
    Put(2);
    // The pauses lie on both sides of the time a warning needs to be read, as the one tap that
    // bins a dish counts only after that.
    for (const float pause : {0.1f, 0.7f, 1.6f, 3.0f}) {
        tapInVain(3);
        Run(pause);
        // Work at another station takes the warning back, so the next taps on the plate start from
        // the beginning.
        Tap("BtnPatty");
        Run(pause);
        EXPECT_FALSE(At("Dish0").warning);
        EXPECT_NE(At("Dish0").Holds(), 0u) << pause;
    }
    // The warning is up and has been there long enough for the next tap to bin the dish. As the
    // guest now wants it, the same tap serves it.
    tapInVain(2);
    Run(1.6f);
    guest.idFood = {2, 0, 0};
    Tap("Dish0");
    EXPECT_FALSE(guest.IsToBeServed()) << "somebody wants it after all";
}

TEST_F(ServingTest, WhereNothingMayBeThrownAwayNoToppingSpoilsADish) {
    constexpr int kCheeseburger = 2, kWithBacon = 4;
    const struct {
        int rules;
        // An empty share means that the burger with bacon isn't ordered tonight, so bacon on a
        // cheeseburger would spoil it. A share that is used up matters only under kNoBin; under
        // kNoBinInTime the deck may be dealt anew and bring it back.
        OrderDeck::Share withBacon;  // of the evening's deck
        int wanted;
        bool isTaken;
        bool isClosing = false;  // all have ordered, and nobody else comes
    } cases[] = {
        {GoalTypes::kCoins, {}, kCheeseburger, true},
        {GoalTypes::kNoBinInTime, {}, kCheeseburger, false},
        {GoalTypes::kNoBinInTime, {.ordered = 0, .atMost = 1}, kCheeseburger, true},
        {GoalTypes::kNoBinInTime, {.ordered = 1, .atMost = 1}, kCheeseburger, true},  // dealt anew until closing
        {GoalTypes::kNoBin, {.ordered = 1, .atMost = 1}, kCheeseburger, false},
        {GoalTypes::kNoBinInTime, {}, kWithBacon, true},
        {GoalTypes::kNoBin, {.ordered = 0, .atMost = 1}, kCheeseburger, false, true}};
    for (const auto& one : cases) {
        Open(9, 1, [&one] { Pen<LevelSetup>.isFinish = one.rules; });
        Guest(0);
        // A share is left in this case, but nobody is left to use it: the number of guests is set
        // to those who have come already, and the test waits until all of them have ordered.
        if (one.isClosing) {
            Pen<LevelRun>.CUS_NUM = GameSetting.total_cus;
            ASSERT_TRUE(RunUntil([this] { return level->door.GuestsToOrder() == 0; }, 10));
        }
        for (PlayerController* guest : Waiting()) guest->idFood = {one.wanted, 0, 0};
        // Set after Open, because loading the level writes the shares.
        IndexFood->ShareOf(kWithBacon) = one.withBacon;
        Put(kCheeseburger);
        Tap("BtnBacon");
        // A topping that is refused leaves the plate as it was, and a sign appears; one that is
        // accepted shows no sign.
        EXPECT_EQ(At("Dish0").idFood(), one.isTaken ? kWithBacon : kCheeseburger);
        EXPECT_EQ(Kitchen::instance->object.Child("StationTag") == nullptr, one.isTaken) << "it says why";
    }
}

TEST_F(ServingTest, WhateverIsTappedInVainShakesAsAFullTrayDoes) {
    // Taps and then looks at the station over 20 frames of 0.02 s, 0.4 s in all. The largest turn
    // to either side is returned, since a single frame might catch the swing at its middle.
    const auto shakes = [](std::string_view station) {
        float most = 0;
        Tap(station);
        for (int frame = 0; frame < 20; ++frame) {
            Run(0.02f, 0.02f);
            most = std::max(most, std::abs(Station(station).turn));
        }
        return most;
    };
    Open(9);
    GuestWho({1, 0, 0});
    // Both plates are full, so a bun from the tray has nowhere to go and the tray shakes.
    Put(4);
    Put(4, "Dish1");
    const float tray = shakes("BtnBun");
    // The others are compared with this value, and without a real swing 0 would equal 0.
    EXPECT_GT(tray, 3);
    EXPECT_FLOAT_EQ(shakes("Dish0"), tray) << "nobody wants it";
    Open(130);
    Run(1);
    EXPECT_FLOAT_EQ(shakes("SideMachine"), tray) << "the tray beside it fills it";
}

TEST_F(ServingTest, SomeLessonsKeepTheBinShut) {
    knowsEverything = false;
    const std::pair<int, bool> firstEvenings[] = {{16, false},  {41, false}, {71, false}, {101, true},
                                                  {131, false}, {161, true}, {191, true}, {221, true}};
    for (const auto& [number, isOpen] : firstEvenings) {
        Open(number);
        ASSERT_TRUE(Kitchen::instance->Lesson()) << number;
        // No guest has ordered yet, so the dish is nobody's and two clicks would bin it in an
        // ordinary evening.
        Put(Kitchen::instance->menu.dishes.front().code);  // before anybody has ordered
        // Calls the place directly, without a touch, so what is tested is the place's own answer
        // during the lesson.
        for (int tap = 0; tap < 2; ++tap) At("Dish0").ClickButton();
        EXPECT_EQ(At("Dish0").Holds() == 0, isOpen) << number;
    }
}

TEST_F(ServingTest, TheGrillsLessonFollowsWhoeverStraysFromIt) {
    using Grill = TutorialRestaurant1;
    knowsEverything = false;
    Open(191);
    // Gives the lesson a second to move on before its step is read.
    const auto isAt = [](int step) {
        Run(1);
        EXPECT_EQ(Grill::CurrentStep, step);
        EXPECT_FALSE(Grill::instance->object["Bubble/txtLesson"].Get<Text>()->Shown().starts_with("Tutorial"));
    };
    Guest(0);
    Run(5);
    Put(1);
    for (int tap = 0; tap < 2; ++tap) {
        // Wants something other than the dish on the plate, so the two clicks bin the fish. The
        // wish is set before each click, in case it has changed in between.
        Guest(0).idFood = {9};
        At("Dish0").ClickButton();
    }
    isAt(Grill::FishIsBinned);

    // Asking for the second guest's kind of order is what moves the lesson on to the soda.
    EXPECT_EQ(Grill::instance->OrderKind(2, 5), 2);
    isAt(Grill::ServeSoda);
    Kitchen::instance->Places(RowName::Drinks).front()->ClickButton();
    isAt(Grill::SodaIsServed);
    // Guests are held back until the lesson reaches GuestsGoOn, which is set by hand here.
    EXPECT_TRUE(Grill::instance->HoldsGuestsBack(2));
    Grill::instance->SetStep(Grill::GuestsGoOn);
    EXPECT_FALSE(Grill::instance->HoldsGuestsBack(2));
}

TEST_F(ServingTest, ASodaIsWantedWhileTheFirstFishGrills) {
    using Grill = TutorialRestaurant1;
    knowsEverything = false;
    Open(191);
    // Returns whether the step was reached within 10 s, so each stage of the lesson is waited for
    // and none is skipped.
    const auto comesTo = [](int step) { return RunUntil([step] { return Grill::CurrentStep == step; }, 10); };
    Guest(0);
    Run(2);
    Tap("BtnFish");
    ASSERT_TRUE(comesTo(Grill::ServeSoda));
    // Five seconds on, the lesson still waits for the soda and hasn't run ahead to the fish.
    Run(5);
    EXPECT_EQ(Grill::CurrentStep, Grill::ServeSoda) << "the fish keeps";
    Tap("Drinks");
    ASSERT_TRUE(comesTo(Grill::SodaIsServed));
    Run(1);
    Tap(Grill::instance->object["Bubble/btnOk"].CanvasPosition());
    ASSERT_TRUE(comesTo(Grill::FishIsDone));
    Run(1);
    Tap("Pan0");
    ASSERT_TRUE(comesTo(Grill::ServeFish));
    Run(1);
    // Serving the fish is the last thing asked of the player, and the lesson ends with it.
    Tap("Dish0");
    EXPECT_FALSE(Grill::isTutorial);
}

TEST_F(ServingTest, AnEmptyGlassHandsOnAFullOne) {
    for (const int machine : {2, 3}) {
        // The number is the rank of the upgrades, and the drinks machine fills more glasses with
        // it.
        Open(9, machine);
        PlayerController& guest = Guest(0);
        guest.idFood = {8, 8, 0};
        const auto& glasses = Kitchen::instance->Places(RowName::Drinks);
        // Empties all but the last glass: one at rank 2, two at rank 3.
        for (int i = 0; i < machine - 1; ++i) glasses[i]->Clear();

        // The tap lands on the station as a whole while its first glass is empty, and the soda
        // comes from the last one. No time passes before the second tap, so nothing is refilled
        // and the second wish stays.
        Tap("Drinks");
        EXPECT_EQ(glasses.back()->idFood(), 0);
        EXPECT_EQ(guest.idFood, (std::array{0, 8, 0}));
        Tap("Drinks");
        EXPECT_EQ(guest.idFood, (std::array{0, 8, 0})) << "all are empty";
    }
}

TEST_F(ServingTest, ToppingsCountAtATapAndInAWholeOrder) {
    const auto counted = [] { return Preferences::GetInt("ScoreType7"); };
    constexpr int kPlainTaco = 3, kSaladTaco = 4, kGuacamole = 13;
    Open(62);
    GuestWho({kSaladTaco, kPlainTaco, 1});
    // The counter runs on: the plain taco leaves it at 0, the one with salad raises it to 1.
    for (const auto& [code, soFar] : {std::pair(kPlainTaco, 0), {kSaladTaco, 1}}) {
        Put(code, "DishB0");
        Tap("DishB0");
        EXPECT_EQ(counted(), soFar);
    }
    // Of the three dishes in the order only the salad taco has a topping that counts, so 1 becomes
    // 2.
    Kitchen::instance->CountServed(std::array{kSaladTaco, kPlainTaco, kGuacamole});
    EXPECT_EQ(counted(), 2);
}

TEST_F(ServingTest, ADishLandsEvenWhileTheGameIsPaused) {
    Open(9);
    GuestWho({1, 2, 0});
    Put(1);
    Tap("Dish0");
    ASSERT_TRUE(Stage::FindComponent<MoveOrder>());
    // Stops the game's time with the dish in mid-flight. It has to arrive within half a second
    // even so.
    Time::scale = 0;
    Run(0.5f);
    EXPECT_FALSE(Stage::FindComponent<MoveOrder>());
}

TEST_F(ServingTest, WhatIsEarnedCountsAtOnceAndIsSeenWhenTheDishHasLanded) {
    Open(9);
    // What the bar shows, against what has been earned. The million after the stroke is the goal
    // that Open sets.
    const auto seen = [] { return TopBar::instance->txtCoins->Shown(); };
    const auto earned = [] { return fmt::format("{}/1000000", Earned()); };
    GuestWho({1, 1, 1});
    Put(1);
    Tap("Dish0");
    EXPECT_GT(Earned(), 0);
    // The coins are booked at the tap, but the bar waits for the dish to land.
    EXPECT_EQ(seen(), "0/1000000");
    Run(0.5f);
    EXPECT_EQ(seen(), earned());

    Put(1);
    Tap("Dish0");
    EXPECT_NE(seen(), earned());
    // The second dish is still under way; the change of state makes the bar catch up at once.
    LevelState::Turn(LevelState::Offered);
    EXPECT_EQ(seen(), earned()) << "whoever is asked to pay for more sees what there is";
}

TEST_F(ServingTest, PatienceIsSeenInTheBubble) {
    Open(9, 1, [] {
        // With 50 s of patience, 25 s are enough to bring the bar below 0.6.
        Pen<LevelSetup>.paceAtOpening.TIME_CUS = 50;
        Pen<LevelSetup>.PercentTimeBar = 80;
    });
    PlayerController& guest = Guest(0);
    const CountTimeOrder& bubble = *guest._OrderBanner->Get<CountTimeOrder>();
    const auto expectTruth = [&] { EXPECT_FLOAT_EQ(bubble.Fill(), guest.Patience()); };
    expectTruth();
    Run(25);
    expectTruth();
    EXPECT_LT(bubble.Fill(), 0.6f);
    // While time stands still the bar and the patience have to agree as well.
    Time::scale = 0;
    Run(5);
    expectTruth();
    Time::scale = 1;
    // Patience jumps to full at once and the bar follows: it is still below 0.95 after 0.1 s and
    // level with it after half a second.
    guest.SetPatience(1);
    Run(0.1f);
    EXPECT_LT(bubble.Fill(), 0.95f) << "it fills up before one's eyes";
    Run(0.4f);
    expectTruth();
}

// The first of the two taps must neither roll the sushi nor send the pizza into the oven.
TEST_F(ServingTest, WhoeverLearnsTheBinClearsTheMatAndThePizzaTableAtAnyPace) {
    for (const char* bench : {"Mat", "PizzaTable"}) {
        SCOPED_TRACE(bench);
        // The lesson is forgotten inside the change, because Open marks all lessons as learnt
        // before that.
        Open(bench == std::string_view("Mat") ? 135 : 165, 1, [] { GameConstan::Forget(TutorialTrash::kKey); });
        KeepOpen();
        // A finished dish lies on the bench, so a single tap would normally send it on.
        const Foods dish = Kitchen::instance->menu.dishes.front().madeOf;
        InKitchen::Put(bench, dish);
        Run(kSoon);
        Tap("Bin");
        Run(1);
        ASSERT_TRUE(TutorialTrash::isTutorial);
        // The taps are a second apart, too slow for the usual quick pair, yet in the lesson they
        // have to clear the bench.
        for (int taps = 0; taps < 2; ++taps) {
            Tap(bench);
            Run(1);
        }
        EXPECT_EQ(At(bench).Holds(), 0u);
        EXPECT_EQ(TutorialTrash::CurrentStep, 1);
    }
}

TEST_F(ServingTest, ThePriceAndThenTheTipRiseInFiguresAndAreGone) {
    Open(9);
    GuestWho({2, 0, 0});
    Put(2);
    Tap("Dish0");
    ASSERT_TRUE(RunUntil(Stage::FindComponent<PlusCoin>, 2));
    // A Ref turns empty when its object is gone, which the last two checks rely on.
    const Ref<PlusCoin> price = Stage::FindComponent<PlusCoin>();
    // Read before the tip comes in, so that the price and the tip can be told apart.
    const int paid = GameSetting.Current_Coins;
    EXPECT_EQ(price->txtNUmber->Shown(), fmt::format("+{}", paid));

    ASSERT_TRUE(RunUntil(Stage::FindComponent<BonusController>, 5));
    const Ref<BonusController> tip = Stage::FindComponent<BonusController>();
    // The tip's figure has to equal what was added to the coins since the price was paid.
    EXPECT_EQ(tip->textCoin->Shown(), fmt::format("+{}", GameSetting.Current_Coins - paid));
    Run(2.3f);
    EXPECT_FALSE(price);
    EXPECT_FALSE(tip);
}
}  // namespace

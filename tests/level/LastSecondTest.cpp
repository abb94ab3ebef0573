// What is decided in a moment: when the time is up, when something burns or somebody leaves, and after a second chance.
// Whatever was earned counts, and nobody is asked twice for the same thing.
#include "boosters/BoostFixError.h"
#include "core/screen/GameSupportUI.h"
#include "events/goals/DailyTaskControl.h"
#include "level/CoinsEffect.h"
#include "level/ComboRun.h"
#include "level/LevelNews.h"
#include "level/TopBar.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// One sixteenth is exact in binary, so sixteen frames add up to precisely one second and tests can
// stop one frame short of a tick without rounding drift.
constexpr float kFrame = 1.0f / 16;

// A test opens a level with Begin, waits for a guest, then writes straight into Pen<LevelRun>, a
// pan's clock or a guest's patience to put the run on the brink. After that it lets a few frames
// pass and reads the outcome from OnScreen, so the order of writes and frames is what each case is
// really about.
class LastSecondTest : public InKitchen {
protected:
    // The rewards for combos are fixed here because the expected sums depend on them: 95 coins and
    // a combo of three make 100, 89 and a combo of four make 99. Both the level and the guests get
    // 100 for their time, so that neither runs out before a test wants it to.
    void Begin(int goal, int target, int guests = 20) {
        Open(9, 3, [=] {
            Pen<LevelSetup>.isFinish = goal;
            Pen<LevelSetup>.STAR1 = target;
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = guests;
            Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 100;
            Pen<LevelSetup>.paceAtOpening.TIME_CUS = 100;
            Pen<LevelSetup>.PercentTimeBar = 100;
            Pen<Economy>.rewardCombo3 = 5;
            Pen<Economy>.rewardCombo4 = 10;
        });
    }
    // The clock strikes in the next frame.
    static void WaitForTheEnd() {
        // First the clock is run frame by frame until it has just turned to 1, then 15 of the 16
        // frames of that second pass. Whatever a test does next therefore shares its frame with
        // the end of the time. A failed ASSERT leaves only this helper, not the test that called
        // it.
        Pen<LevelRun>.TIME_LEVEL = 2;
        while (GameSetting.TIME_LEVEL > 1) Run(kFrame, kFrame);
        Run(1 - kFrame, kFrame);
        ASSERT_EQ(GameSetting.TIME_LEVEL, 1);
    }
    // The cooking clock is set to zero instead of waited for, and one frame lets the pan notice.
    // The food is what the pan's own row makes, so this works for pans of any kind.
    void Fry(std::string_view pan) const {
        Put(pan, At(pan).row.makes);
        At(pan).time._timeNum = 0;
        Run(kFrame, kFrame);
        ASSERT_EQ(PanAt(pan).Is(), Pan::State::Done);
    }
    // Meant for food that is already done, so call Fry first. The clock gets _timeCook plus the
    // delay: with 0 the food burns in the next frame, with 2.5 it has two and a half seconds left.
    static void BurnIn(float seconds, std::string_view pan = "Pan0") {
        At(pan).time._timeNum = At(pan).time._timeCook + seconds;
    }
    // The coins are written after serving, so they replace whatever was booked at once, and only
    // what comes in later is added. With 97 the goal of 100 is reached by the three coins that
    // follow.
    void ServeAndHave(int coins) {
        ServeAll(Guest(0));
        Pen<LevelRun>.Current_Coins = coins;
    }
    // The combo is reported directly, without plates, so no dish is paid for. As the coins are
    // written last, a reward that is still to come goes on top: 95 become 100.
    void CheerThreeDishesAndHave(int coins) {
        for (int dishes = 0; dishes < 3; ++dishes) ComboRun::Served(Guest(0).object);
        Pen<LevelRun>.Current_Coins = coins;
    }
    // The names of all popups that are shown are joined. An empty string means that none is open,
    // and two at once give a text that matches no expected answer, so a popup on top of another
    // fails the test, too.
    std::string OnScreen() const {
        std::string shown;
        for (const auto& [popup, name] : {std::pair(level->verdict._gameWin, "won"),
                                          {level->verdict._gameLose, "lost"},
                                          {level->verdict._CusBuyTime, "more time?"},
                                          {level->verdict._CusBuy, "more guests?"},
                                          {level->verdict.popupBuyError, "second chance?"}})
            if (popup->IsShown()) shown += name;
        return shown;
    }
    void PlayOn() const { PlayOn(*level->verdict.popupBuyError); }
    // The half second after the tap lets the purchase take effect and the game go on. Callers must
    // allow for those frames, since the clocks are running again by then.
    static void PlayOn(Object& offer) {
        Run(1.5f);
        Tap(offer["panelObject/btnBuy"].CanvasPosition());
        Run(0.5f);
        ASSERT_TRUE(LevelState::IsInPlay());
    }
};

TEST_F(LastSecondTest, WhateverWasEarnedCountsWhenTheTimeIsUp) {
    const struct {
        const char* what;
        int goal, target;
        std::function<void()> happens;
        int reached;
        const char* asked;
    } cases[] = {
        {"somebody gets the last dish", GoalTypes::kGuestsInTime, 1, [&] { ServeAll(Guest(0)); }, 1, "won"},
        {"and would have tipped", GoalTypes::kCoinsInTime, 100, [&] { ServeAndHave(97); }, 100, "won"},
        {"a tip lies on the counter", GoalTypes::kCoinsInTime, 100,
         [&] {
             // The tip is laid down by hand and nobody collects it: 98 coins and a bonus of 2 must
             // make 100 when the time is up.
             level->door.coins[1]->Get<CoinsEffect>()->bonus = 2;
             level->door.coins[1]->Show();
             Pen<LevelRun>.Current_Coins = 98;
         },
         100, "won"},
        {"a combo is cheered", GoalTypes::kCoinsInTime, 100, [&] { CheerThreeDishesAndHave(95); }, 100, "won"},
        {"only the longer combo pays", GoalTypes::kCoinsInTime, 100,
         [&] {
             // Three dishes alone would bring 5 and the fourth raises that to 10. 89 + 10 is 99,
             // one short of the goal; if both were paid, 104 would win.
             CheerThreeDishesAndHave(89);
             ComboRun::Served(Guest(0).object);
         },
         99, "more time?"},
        {"somebody still waits for a dish", GoalTypes::kGuestsInTime, 10,
         [&] {
             // Nine of ten guests are served and this one lacks a single dish. A guest who is
             // still waiting must not be counted as the tenth.
             Pen<LevelRun>.Current_Cus = 9;
             Guest(0).idFood = {1, 0, 0};
         },
         9, "more time?"},
        {"something burns in a won level", GoalTypes::kNoBurningInTime, 100,
         [&] {
             // The goal is met, so the burning in the very same frame must not cost the win.
             Pen<LevelRun>.Current_Coins = 100;
             BurnIn(0);
         },
         100, "won"},
        {"… and in one that isn't", GoalTypes::kNoBurningInTime, 100,
         [&] {
             // With 80 of 100 coins two things go wrong in one frame, the time and the rule. The
             // question about time is the one to be asked, and the one about the rule must not
             // follow.
             Pen<LevelRun>.Current_Coins = 80;
             BurnIn(0);
         },
         80, "more time?"},
        {"patience runs out in a won level", GoalTypes::kNobodyLeavesInTime, 100,
         [&] {
             Pen<LevelRun>.Current_Coins = 100;
             Guest(0).SetPatience(0);
         },
         100, "won"},
        {"… and in one that isn't", GoalTypes::kNobodyLeavesInTime, 100,
         [&] {
             Pen<LevelRun>.Current_Coins = 80;
             Guest(0).SetPatience(0);
         },
         80, "more time?"},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        Begin(one.goal, one.target);
        // Called for its waiting: it runs the game until somebody has ordered. This and the frying
        // take time, so both must come before the clock is set.
        Guest(0);
        Fry("Pan0");
        WaitForTheEnd();
        one.happens();
        Run(kFrame, kFrame);
        EXPECT_EQ(OnScreen(), one.asked);
        EXPECT_EQ(GameSetting.Reached(), one.reached);
        // A popup that comes late, from a mishap or cheers still under way, would be added to the
        // text and show up here.
        Run(3);
        EXPECT_EQ(OnScreen(), one.asked) << "nothing comes on top of it";
    }
}

// One guest with one dish is served before the patty burns. What comes in after the coins are
// reset reaches 3 but not 5, so the first case wins, while the last asks for guests rather than
// for a pardon. In the second case another guest is still to come, so the burning counts.
TEST_F(LastSecondTest, AForgottenPattyLosesNothingOnceEverybodyIsServed) {
    const struct {
        int guests, target;
        const char* asked;
    } cases[] = {{1, 3, "won"}, {2, 3, "second chance?"}, {1, 5, "more guests?"}};
    for (const auto& one : cases) {
        Begin(GoalTypes::kNoBurning, one.target, one.guests);
        Guest(0).idFood = {1, 0, 0};  // three dishes would be cheered, and paid for
        Fry("Pan0");
        ServeAll(Guest(0));
        // This is above both targets, so whether the warning shows depends on the guests alone.
        Pen<LevelRun>.Current_Coins = 100;
        TopBar::instance->updateProgressCoin();
        EXPECT_EQ(TopBar::instance->tillClosing->IsShown(), one.guests > 1) << "it warns only of what still counts";
        Pen<LevelRun>.Current_Coins = 0;  // the tip alone is enough
        BurnIn(0);
        Run(kFrame, kFrame);
        RunUntil([this] { return !OnScreen().empty(); }, 10);  // the last guest still walks out
        EXPECT_EQ(OnScreen(), one.asked) << one.guests << " guests, goal " << one.target;
    }
}

// Where only more time or guests can still win, the second chance brings them, too: nobody pays twice. It always says
// what has happened.
TEST_F(LastSecondTest, WhoBreaksARuleWhenTheGoalIsNearlyLostPaysOnce) {
    // Extra time is offered just when the goal is missed, the clock is nearly out and no happy
    // hour holds it: 2 seconds do, 30 don't, nor do 2 with a happy hour of 20. Extra guests come
    // when nobody is left at the counter. With 100 of 100 coins there is only the star to save.
    const struct {
        int goal, coins, seconds, atCounter;
        float happyHour;
        const char* question;
        int moreSeconds, moreGuests;
    } cases[] = {{GoalTypes::kNoBurningInTime, 80, 2, 4, 0, "30 extra seconds, free!", 30, 0},
                 {GoalTypes::kNoBurningInTime, 80, 2, 4, 20, "Play on?", 0, 0},
                 {GoalTypes::kNoBurningInTime, 80, 30, 4, 0, "Play on?", 0, 0},
                 {GoalTypes::kNoBurningInTime, 100, 2, 4, 0, "Save your star?", 0, 0},
                 {GoalTypes::kNoBurning, 80, 0, 0, 0, "Three extra guests, free!", 0, 3},
                 {GoalTypes::kNoBurning, 80, 0, 4, 0, "Play on?", 0, 0}};
    for (const auto& one : cases) {
        SCOPED_TRACE(fmt::format("{} coins, {} seconds, {} guests", one.coins, one.seconds, one.atCounter));
        Begin(one.goal, 100);
        Guest(0);
        Pen<LevelRun>.Current_Coins = one.coins;
        Pen<LevelRun>.TIME_LEVEL = one.seconds;
        // Everybody has come in, and all but those at the counter are done: of 20 guests with 4 at
        // the counter, 16.
        Pen<LevelRun>.num_customer = GameSetting.CUS_NUM - one.atCounter;
        Pen<LevelRun>.total_cus = GameSetting.CUS_NUM;
        Pen<LevelRun>.happyHour = one.happyHour;
        level->verdict.BreakRule(LevelRun::NoBurn);
        ASSERT_EQ(OnScreen(), "second chance?");
        EXPECT_EQ(BoostFixError::intance->txtTitle->Shown(), "Burnt!");
        EXPECT_EQ(BoostFixError::intance->txtQuestion->Shown(), one.question);
        const int guests = GameSetting.CUS_NUM;
        PlayOn();
        EXPECT_NEAR(GameSetting.TIME_LEVEL, one.seconds + one.moreSeconds, 1);
        EXPECT_EQ(GameSetting.CUS_NUM, guests + one.moreGuests);
        // With the goal now reached, a second lapse has to end in a win and not in another offer.
        Pen<LevelRun>.Current_Coins = 100;
        level->verdict.BreakRule(LevelRun::NoBurn);
        EXPECT_EQ(OnScreen(), "won");
    }
}

// Eight seconds before the end the pardon brings 30 more. A happy hour stops the clock, so its seconds are there, too.
TEST_F(LastSecondTest, ABrokenRuleAlwaysBringsASecondChanceThatSaysWhatWinningTakes) {
    // The target is 1000, so the number in "closing-soon" is what is still missing: 500 or 200.
    // The two cases with 500 coins differ in the happy hour alone, which turns the warning about
    // paying more than once into encouragement.
    const struct {
        int coins;
        float happyHour;
        const char* words;
        int number = 0;
        bool isWise = false;
    } cases[] = {{100, 0, "hardly-to-win"},
                 {500, 0, "more-than-once", GameSetting.priceBuyNSC.Of(1) + GameSetting.priceBuyNMC.Of(1)},
                 {500, 30, "closing-soon", 500, true},
                 {800, 0, "closing-soon", 200, true}};
    for (const auto& one : cases) {
        SCOPED_TRACE(one.coins);
        Begin(GoalTypes::kNoBurningInTime, 1000);
        Pen<LevelSetup>.Num_Class = 2;
        Pen<LevelRun>.lengthWithHelp = 80;
        Guest(0);
        Pen<LevelRun>.Current_Coins = one.coins;
        Pen<LevelRun>.TIME_LEVEL = 8;
        Pen<LevelRun>.happyHour = one.happyHour;
        Pen<LevelRun>.atWork[Booster::DoubleCoins] = true;  // so no Golden Till can be switched on any more
        level->verdict.BreakRule(LevelRun::NoBurn);
        Run(3);
        ASSERT_EQ(OnScreen(), "second chance?");
        EXPECT_EQ(BoostFixError::intance->txtRule->Shown(), LocalizationText::Format(one.words, one.number));
        Object& panel = BoostFixError::intance->panel;
        // The larger button is the advice. Where buying isn't wise, its button has to be strictly
        // smaller than the one that closes the offer.
        EXPECT_EQ(panel["btnBuy"].scale.x >= panel["btnClose"].scale.x, one.isWise);
    }
}

// Three mishaps fall together: one patty burns, another is a second from it, and a guest's
// patience ends within the first 0.1 seconds. One payment has to cover them all.
TEST_F(LastSecondTest, ASecondChancePaysForTheWholeMishap) {
    constexpr int kNoBurningAndNoBin = 20;
    Begin(kNoBurningAndNoBin, 100);
    PlayerController& guest = Guest(0);
    for (const char* pan : {"Pan0", "Pan1"}) Fry(pan);
    BurnIn(0, "Pan0");
    BurnIn(1, "Pan1");
    guest.SetPatience(0.01f);
    Run(0.1f);
    ASSERT_EQ(OnScreen(), "second chance?");
    PlayOn();

    // Emptying the pan throws the burnt patty away, which this goal forbids as well. As it belongs
    // to the mishap already paid for, no new question may come.
    Tap("Pan0");
    EXPECT_EQ(PanAt("Pan0").Is(), Pan::State::Empty);
    // Pan1 had less than a second left, so it is still good here only because paying gave it a new
    // respite. The last second below, with the half second in PlayOn, takes it past kBreather.
    Run(Pan::kBreather - 1);
    EXPECT_EQ(OnScreen(), "") << "what was burnt is paid for";
    EXPECT_EQ(PanAt("Pan1").Is(), Pan::State::Done);
    EXPECT_FALSE(guest.IsLeaving());

    Run(1);
    EXPECT_EQ(OnScreen(), "second chance?") << "that was a lapse of its own";
}

TEST_F(LastSecondTest, TheLastGuestCountsForTheDayHoweverFastOneTapsOn) {
    Begin(GoalTypes::kGuestsInTime, 1);
    PlayerController& guest = Guest(0);
    WaitForTheEnd();
    ServeAll(guest);
    Run(2 * kFrame, kFrame);
    ASSERT_EQ(OnScreen(), "won");
    // The map is entered while the win has only just appeared, so the score must have been booked
    // by then and not at the end of some later animation.
    ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
    EXPECT_EQ(DailyTaskControl::GetScoreDaily(DailyType::ServeGuests), 1);
}

TEST_F(LastSecondTest, ALostGuestIsPaidForOnceNotAgainForTheNext) {
    Begin(GoalTypes::kNobodyLeavesInTime, 100);
    PlayerController& lost = Guest(0);
    // Both guests are fetched before any patience is cut. Guest counts those who still wait, so
    // once the first had gone, number 1 would be somebody else.
    PlayerController& next = Guest(1);
    lost.SetPatience(0);
    next.SetPatience(0.05f);
    Pen<LevelRun>.Current_Coins = 80;
    Run(0.1f);
    ASSERT_EQ(OnScreen(), "second chance?");
    PlayOn();
    Run(25);
    EXPECT_EQ(OnScreen(), "");
    EXPECT_FALSE(next.IsLeaving());
}

TEST_F(LastSecondTest, ACheeredComboIsPaidInWhateverFrameTheFoodBurns) {
    constexpr float kCheers = 2.5f;
    for (int frame = -4; frame <= 4; ++frame) {
        Begin(GoalTypes::kNoBurningInTime, 100);
        Guest(0);
        Fry("Pan0");
        // No frame passes between the cheers and the setting of the pan's clock, so both count
        // from the same moment. Frying has to come first because it takes a frame.
        CheerThreeDishesAndHave(50);
        BurnIn(kCheers + static_cast<float>(frame) * kFrame);
        Run(kCheers + 5 * kFrame, kFrame);
        ASSERT_EQ(OnScreen(), "second chance?");
        PlayOn();
        Run(kCheers);
        EXPECT_EQ(GameSetting.Current_Coins, 50 + 5) << frame << " frames after the cheers";
    }
}

// After the offer is closed the loss has to stand: pausing, serving and even a direct call of Win
// must neither change the verdict nor take a second heart.
TEST_F(LastSecondTest, WhoeverGivesUpHasLostAtOnceAndOnce) {
    Begin(GoalTypes::kNoBurningInTime, 100);
    Guest(0);
    Fry("Pan0");
    BurnIn(0);
    Run(1.5f);
    const int hearts = GameConstan::GetHeart();
    Tap((*level->verdict.popupBuyError)["panelObject/btnClose"].CanvasPosition());
    Run(0.5f);
    EXPECT_EQ(GameConstan::GetHeart(), hearts - 1);
    level->PauseGame();
    EXPECT_FALSE(level->popupPause->IsShown()) << "\"Again\" would cost nothing there";
    ServeAll(Guest(0));
    EXPECT_EQ(GameSetting.Current_Coins, 0) << "the kitchen is closed";
    level->verdict.Win();
    Run(4);
    EXPECT_EQ(OnScreen(), "lost");
    EXPECT_EQ(GameConstan::GetHeart(), hearts - 1);
}
}  // namespace

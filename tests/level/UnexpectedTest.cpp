// Windows that open in the middle of play, by real taps: a finger is on its way to a pan, and meets a price instead.
#include "boosters/DragButtonCupcake.h"
#include "boosters/InPlayBoost.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/Layer.h"
#include "core/wallet/Purse.h"
#include "engine/touch/Button.h"
#include "level/LevelState.h"
#include "store/BoosterPacks.h"
#include "store/ConfirmPopupIAP.h"
#include "store/PurchaseShow.h"
#include "tests/level/Evening.h"
#include "ui/popups/UIManager.h"

namespace {
// Brings up four windows by the ways play does it and hands each back, so that a test can press
// its buttons by real taps. SetUp must have run first: it begins the timed evening that the
// helpers push to its end or break a rule in, and fills the purse with the kGems against which the
// tests compare.
class UnexpectedTest : public Evening {
protected:
    static constexpr int kGems = 500;

    // A timed evening in which nothing may burn, and help costs gems.
    void SetUp() override {
        Begin(12, [] {
            Pen<LevelSetup>.isFinish = GoalTypes::kNoBurningInTime;
            Pen<LevelSetup>.STAR1 = 100;
            Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 60;
            Pen<LevelSetup>.Num_Class = 2;
        });
        // The amount is set and not added, so a second SetUp within one test starts from 500
        // again, whatever the round before has spent. The field is called whisk, but it is what
        // GetGem counts.
        Purse::Set(&ModelReward::whisk, kGems);
    }

    static void Tap(Object& button) {
        const Vec2 at = button.CanvasPosition();
        WholeGame::Tap(at);
    }
    static void TapAllButtons(Object& screen) {
        // Goes through the tree depth first. Whether a button is active is asked only when its
        // turn comes, so one that an earlier tap has hidden is left out.
        if (screen.Get<Button>() && screen.IsActive()) Tap(screen);
        for (int i = 0; i < screen.ChildCount(); ++i) TapAllButtons(*screen.Child(i));
    }

    Object& OfferTime() const {
        // With 90 of the 100 coins that STAR1 asks for and one second left, the time ends just
        // short of the goal, and that brings the offer of more time.
        Pen<LevelRun>.Current_Coins = 90;
        Pen<LevelRun>.TIME_LEVEL = 1;
        RunUntil([&] { return level->verdict._CusBuyTime->IsShown(); }, 3);
        return *level->verdict._CusBuyTime;
    }
    Object& Burn() const {
        level->verdict.BreakRule(LevelRun::NoBurn);
        return *level->verdict.popupBuyError;
    }
    Object& Lose() const {
        level->verdict.Lose(LevelRun::NoEnoughGoal);
        return *level->verdict._gameLose;
    }
    Object& UseAnEmptyBooster() const {
        InPlayBoost& lollipop = *DragButtonCupcake::instance;
        Pen<Economy>.PriceBoost[Booster::Lollipop] = 6;
        // The change is minus the whole stock, so none is left whatever was there before. Only
        // then does ClickUsed lead to the window that sells the booster instead of using it.
        Purse::Change({.boosters = {{Booster::Lollipop, -GameConstan::GetBooster(Booster::Lollipop)}}}, Why::Makers);
        lollipop.ClickUsed();
        return *lollipop.popupBuyBoost;
    }
};

TEST_F(UnexpectedTest, ATapThatWasMeantForAPanPaysNothingAndGivesNothingUp) {
    const struct {
        std::function<Object&()> open;
        const char* pay;
    } windows[] = {{[this]() -> Object& { return OfferTime(); }, "panelObject/btnBuy"},
                   {[this]() -> Object& { return Burn(); }, "panelObject/btnBuy"},
                   {[this]() -> Object& { return Lose(); }, "panelObject/btnSkip"},
                   {[this]() -> Object& { return UseAnEmptyBooster(); }, "panelObject/buttonBuy"}};
    for (const auto& one : windows) {
        SCOPED_TRACE(one.pay);
        // The framework has run SetUp once already. It is called again because the window of the
        // last round has ended or halted its evening, and each window needs a fresh one.
        SetUp();
        Object& window = one.open();
        ASSERT_TRUE(window.IsShown());
        for (int taps = 0; taps < 2; ++taps) {
            // The buttons are hit 0.3 and 0.6 seconds after the opening, and neither round may
            // count. After 0.7 quiet seconds the pay button has to work; without that last check a
            // window that is deaf for good would pass.
            Run(0.3f);
            TapAllButtons(window);
        }
        Run(0.7f);
        EXPECT_EQ(GameConstan::GetGem(), kGems);
        EXPECT_TRUE(window.IsActive());
        Tap(window[one.pay]);
        EXPECT_LT(GameConstan::GetGem(), kGems);
    }
}

TEST_F(UnexpectedTest, WhoeverClosesAWindowTapsNothingElseInIt) {
    Object& offer = OfferTime();
    Run(1.5f);
    Object& plus = offer["barGem/btnGem"];
    Tap(offer["panelObject/btnClose"]);
    // The children are counted after the closing tap, and no time runs before the next one. A
    // store that opened would be one child more.
    const int children = Stage::Find("Canvas")->ChildCount();
    Tap(plus);
    EXPECT_EQ(Stage::Find("Canvas")->ChildCount(), children) << "the store opened";
}

TEST_F(UnexpectedTest, TapsThatGoOnAreNoAnswerEither) {
    Object& pay = Burn()["panelObject/btnBuy"];
    // Fifteen taps, 0.25 seconds apart, go on for 3.75 seconds, far longer than a window needs if
    // it is left alone. So the wait has to begin anew with each tap; 0.25 + 0.5 seconds after the
    // last one, paying works.
    for (int tap = 0; tap < 15; ++tap) {
        Tap(pay);
        Run(0.25f);
    }
    EXPECT_EQ(GameConstan::GetGem(), kGems);
    Run(0.5f);
    Tap(pay);
    Run(0.1f);
    EXPECT_LT(GameConstan::GetGem(), kGems) << "whoever has looked is heard";
}

// A service that is slow may answer when the player has long gone on.
TEST_F(UnexpectedTest, WhatArrivesInTheMiddleOfAnEveningHoldsTheClock) {
    const auto chest = [] {
        UIManager::Instance().CreateGiftBoxAutoDestroy(Stage::Scene(), {.coin = 5}, Why::Mail, Layer::OverPopup);
    };
    for (const std::function<void()>& arrives : {std::function<void()>(chest), {[] { PurchaseShow::Play(0, 30); }}}) {
        const int seconds = GameSetting.TIME_LEVEL;
        arrives();
        Run(4);
        // Four seconds have run, but the clock may have lost one at most, for the moment before
        // the pause takes hold.
        EXPECT_GE(GameSetting.TIME_LEVEL, seconds - 1);
        EXPECT_TRUE(Pause::IsOn());
        RunUntil([] { return !Pause::IsOn(); }, 10);
        TapAllButtons(Stage::Scene());
        RunUntil([] { return !Pause::IsOn(); }, 10);
    }
    EXPECT_FALSE(Pause::IsOn());
}
}  // namespace

// A level from its start to its end: every kind of goal is won and missed once, a combo pays once, and nobody hangs.
#include "core/state/GameSetting.h"
#include "core/wallet/Purse.h"
#include "level/ComboController.h"
#include "level/ComboRun.h"
#include "level/NeedBuyCus.h"
#include "level/TopBar.h"
#include "tests/level/Evening.h"

namespace {
// Plays whole levels at speed: PlayShort begins an evening with the wanted kind of goal, and
// ServeUntilDecided serves whoever waits until the level is won, lost or halted by an offer. The
// tests then ask the verdict which window is up. A goal of kAhead runs away from the player, which
// makes any kind of goal that is counted by it end in a miss.
class WholeEveningTest : public Evening {
protected:
    static bool IsUp(const Ref<Object>& popup) { return popup->IsShown(); }
    // An open offer counts as decided, since the level waits for an answer then and serving would
    // go on for nothing.
    bool IsDecided() const { return GameSetting.IsDecided() || GameSetting.state == LevelState::Offered; }

    // A short evening, in which everybody is served at once.
    static constexpr int kAhead = 0;  // the goal stays a little out of reach
    void PlayShort(int goalType, int target) {
        // The flag has to be set before ServeUntilDecided, which replaces the 0 in STAR1 by a real
        // goal before it lets any time pass.
        staysAhead_ = target == kAhead;
        Begin(6, [=] {
            Pen<LevelSetup>.isFinish = goalType;
            Pen<LevelSetup>.STAR1 = target;
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = 3;
            Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 15;
            Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {1, 2};
        });
        ServeUntilDecided(60);
    }

    void ServeUntilDecided(float atMost) {
        for (float passed = 0; passed < atMost && !IsDecided(); passed += 0.4f) {
            for (const PlayerController* customer : Waiting()) ServeAll(*customer);
            // The new goal is always above what has been reached: 0 gives 10, and 40 gives 40 * 5
            // / 4 + 10 = 60. It is raised after the serving and before time runs on.
            if (staysAhead_) Pen<LevelSetup>.STAR1 = GameSetting.Reached() * 5 / 4 + 10;
            Run(0.4f);
        }
        // Cleared here, so that a later call in the same evening keeps the goal that the test has
        // set meanwhile.
        staysAhead_ = false;
    }

private:
    bool staysAhead_ = false;
};

TEST_F(WholeEveningTest, EveryKindOfGoalIsWonAndMissed) {
    for (int type = 1; type <= 20; ++type) {
        SCOPED_TRACE(type);
        const bool isTimed = GoalTypes::Of(type)->limit == GameSupport::TIME_LIMIT;

        PlayShort(type, 1);
        EXPECT_TRUE(IsUp(level->verdict._gameWin));
        EXPECT_FALSE(IsUp(level->verdict._CusBuy) || IsUp(level->verdict._CusBuyTime));

        // Where guests are counted and no clock runs, a fixed goal of one guest more than will
        // come can't be reached: with 3 guests it is 4. CUS_NUM is still that of the evening just
        // won, as the argument is worked out before the next one begins.
        const bool countsGuests = GoalTypes::Of(type)->target == GameSupport::CUSTOMER && !isTimed;
        PlayShort(type, countsGuests ? GameSetting.CUS_NUM + 1 : kAhead);
        EXPECT_FALSE(IsUp(level->verdict._gameWin));
        EXPECT_EQ(IsUp(level->verdict._CusBuy), !isTimed);
        EXPECT_EQ(IsUp(level->verdict._CusBuyTime), isTimed);
        EXPECT_EQ(NeedBuyCus::intance->numberCount, 1);
        Run(3);
        // The offer counts itself once, and three more seconds in front of it may not count it
        // again.
        EXPECT_EQ(NeedBuyCus::intance->numberCount, 1);
    }
}

TEST_F(WholeEveningTest, AnOfferThatIsTakenLetsTheLevelGoOn) {
    for (const int type : {1, 2}) {
        SCOPED_TRACE(type);
        PlayShort(type, kAhead);
        Run(1);
        NeedBuyCus::intance->Buy();
        Run(1);
        EXPECT_FALSE(IsDecided());
        EXPECT_TRUE(LevelState::IsInPlay());
        EXPECT_TRUE(Touches::multiTouch);
        if (type == 1) EXPECT_EQ(GameSetting.GuestsToLeave(), 3);
        else EXPECT_GE(GameSetting.TIME_LEVEL, 28);

        // With a goal of 1 the level is now won by what has been reached before. It must end at
        // once, while guests or seconds are left from the purchase.
        Pen<LevelSetup>.STAR1 = 1;
        ServeUntilDecided(60);
        EXPECT_TRUE(IsUp(level->verdict._gameWin));
        EXPECT_GT(type == 1 ? GameSetting.GuestsToLeave() : GameSetting.TIME_LEVEL, 0) << "missing it earns no more";
    }
}

TEST_F(WholeEveningTest, AGoalThatIsReachedEarlyIsWonAtTheEnd) {
    Begin(6, [] { Pen<LevelSetup>.STAR1 = 1; });
    while (GameSetting.total_cus < GameSetting.CUS_NUM) {
        ASSERT_FALSE(IsDecided());
        // One call with 0.4 serves a single round, because the loop's own step is 0.4 as well.
        // That lets the test look between all rounds that the level isn't decided, though the goal
        // of 1 is reached early.
        ServeUntilDecided(0.4f);
    }
    ServeUntilDecided(20);
    EXPECT_TRUE(IsUp(level->verdict._gameWin));
    EXPECT_EQ(GameSetting.num_customer, GameSetting.CUS_NUM);
}

TEST_F(WholeEveningTest, AHungryCustomerIsForgivenUnlessTheLevelForbidsIt) {
    for (const int type : {1, 3}) {
        Begin(6, [type] {
            Pen<LevelSetup>.isFinish = type;
            Pen<LevelSetup>.paceAtOpening.TIME_CUS = 5;
        });
        Guest(0);
        // Just beyond the patience of 5 seconds: the guest has gone and is counted, but only goal
        // type 3 turns that into a broken rule.
        Run(5.5f);
        EXPECT_EQ(GameSetting.num_customer, 1);
        EXPECT_EQ(IsUp(level->verdict.popupBuyError), type == 3);
    }
}

TEST_F(WholeEveningTest, TheTimeStandsStillInAPause) {
    Begin(7);
    Run(2);
    const int left = GameSetting.TIME_LEVEL;
    level->PauseGame();
    Run(5);
    EXPECT_EQ(GameSetting.TIME_LEVEL, left);
    // Hiding the window is all that ends the pause; from then on each second counts again.
    level->popupPause->Hide();
    Run(2);
    EXPECT_EQ(GameSetting.TIME_LEVEL, left - 2);
}

TEST_F(WholeEveningTest, FiveQuickDishesPayTheLastComboOnly) {
    Begin(11, [] {
        Pen<Economy>.timeCoutCombo = 4;
        Pen<Economy>.rewardCombo3 = 5;
        Pen<Economy>.rewardCombo4 = 10;
        Pen<Economy>.rewardCombo5 = 20;
    });
    PlayerController& guest = Guest(0);
    for (int dishes = 1; dishes <= 5; ++dishes) {
        // The wishes are filled up before each dish, so the guest stays for all five. The dishes
        // come 0.35 seconds apart, well within the 4 seconds that a combo waits.
        guest.idFood = {1, 1, 1};  // never content
        EXPECT_EQ(ComboRun::WithNext(), dishes) << "its rung on the ladder";
        Serve(1);
        Run(0.35f);
        EXPECT_EQ(GameSetting.coutCombo, dishes == 5 ? 0 : dishes);
    }
    // Right after the fifth dish the run is over, but nothing is paid yet. The money comes with
    // the cheer, and it is 20, not 5 + 10 + 20 = 35.
    EXPECT_EQ(GameSetting.numCombo, 0);
    int promised = 0;
    // Adds up what the cheers still on show promise. Those of the lower rungs must be gone by now,
    // or the sum would be more than 20.
    for (const auto& thing : guest.object.Parent()->Everything())
        if (const auto* cheer = thing->Get<ComboController>()) promised += std::stoi(cheer->textCoin->Shown());
    EXPECT_EQ(promised, 20) << "no cheer is left that won't be paid";
    Run(3);
    EXPECT_EQ(GameSetting.numCombo, 20);

    // Too late for a combo: a new one begins.
    Serve(1);
    // 4.2 seconds are longer than the 4 of timeCoutCombo, so the next dish counts as 1 and not as
    // 2.
    Run(4.2f);
    guest.idFood = {1, 1, 1};
    Serve(1);
    EXPECT_EQ(GameSetting.coutCombo, 1);
}

TEST_F(WholeEveningTest, ANewRunLeavesTheCheerOfTheLastOneAlone) {
    Begin(11, [] {
        Pen<Economy>.timeCoutCombo = 4;
        Pen<Economy>.rewardCombo4 = 10;
        Pen<Economy>.rewardCombo5 = 20;
    });
    PlayerController& guest = Guest(0);
    // Nine dishes make a full run of five, worth 20, and one of four, worth 10. The second begins
    // while the cheer of the first is still to pay, and must not take its place.
    for (int dishes = 1; dishes <= 9; ++dishes) {
        ComboRun::Served(guest.object);
        Run(0.35f);
    }
    Run(3);
    EXPECT_EQ(GameSetting.numCombo, 20 + 10);
}

TEST_F(WholeEveningTest, ABoosterIsPaidOnceHoweverLongItWorks) {
    Purse::Change({.boosters = {{Booster::DoubleCoins, 5}}}, Why::Makers);
    // Counted before Begin, because the booster is taken from the stock in the course of the
    // evening.
    const int before = GameConstan::GetBooster(Booster::DoubleCoins);
    Begin(6, [] { Pen<ChosenBoosters>.useBoost[Booster::DoubleCoins] = true; });
    Run(1);
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), before - 1);
}

TEST_F(WholeEveningTest, NoEveningHangs) {
    for (int seed = 1; seed <= 200; ++seed) {
        SCOPED_TRACE(seed);
        // The seed comes before Begin, whose setup draws from Chance too. So the number in a
        // failure's trace is enough to play the same evening again.
        Chance::Seed(seed);
        Begin(Chance::Range(1, 16), [] {
            Pen<LevelSetup>.isFinish = Chance::Range(1, 21);
            Pen<LevelSetup>.paceAtOpening.TIME_CUS = Chance::Range(5, 40);
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = Chance::Range(1, 12);
            Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = Chance::Range(5, 60);
        });
        // Somebody who forgets half of the customers.
        for (int second = 0; second < 400 && !IsDecided(); ++second) {
            for (const PlayerController* customer : Waiting())
                if (Chance::OneIn(6)) ServeAll(*customer);
            Run(1, 0.1f);
        }
        EXPECT_TRUE(IsDecided());
    }
}
}  // namespace

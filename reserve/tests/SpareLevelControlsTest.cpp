// What no button of a level asks for.
#include "core/sound/BackgroudMusic.h"
#include "core/state/Pause.h"
#include "level/GameLost.h"
#include "level/GameWin.h"
#include "level/PlusCoin.h"
#include "reserve/SpareLevelControls.h"
#include "tests/level/Evening.h"

namespace {
// An evening of level 6 that has run for five seconds, so that guest 0 is there to be asked for.
// The spare controls hang below the level's object because some of them are called on an instance
// and not as statics.
class SpareLevelControlsTest : public Evening {
protected:
    using Spare = SpareLevelControls;

    SpareLevelControlsTest() {
        Begin(6);
        Run(5);
        spare = level->object.AddChild().Add<Spare>();
    }
    Ref<Spare> spare;
};

TEST_F(SpareLevelControlsTest, TimePlayAndMusicAreSwitched) {
    // Time and the state of play are two separate switches. With play running, ResumeGame leaves
    // time at scale 0; called again after OnPauseGameState it sets the scale back to 1, yet the
    // pause stays on until OnResumeGameState ends it.
    spare->ResumeGame();
    EXPECT_EQ(Time::scale, 0);
    spare->OnPauseGameState();
    spare->ResumeGame();
    EXPECT_EQ(Time::scale, 1);
    EXPECT_TRUE(Pause::IsOn());
    spare->OnResumeGameState();
    EXPECT_TRUE(LevelState::IsInPlay());
    // Music plays when the level begins, so the first toggle silences it and the second brings it
    // back.
    for (const bool plays : {false, true}) {
        Spare::toggleMusic();
        EXPECT_EQ(BackgroudMusic::Intance->audioSouce->IsPlaying(), plays);
    }
}

TEST_F(SpareLevelControlsTest, ATreatMakesAnAngryGuestWaitAnew) {
    PlayerController& guest = Guest(0);
    const auto order = guest.idFood;
    // Patience is put near its end so that a refill can't be missed. The check below asks for more
    // than 0.9 and not for exactly 1, as the guest goes on waiting while the 0.1 seconds run. The
    // unchanged order shows that it is the same wait begun again.
    guest.SetPatience(0.1f);
    Spare::cupcakeEat(guest);
    Run(0.1f);
    EXPECT_GT(guest.Patience(), 0.9f);
    EXPECT_EQ(guest.idFood, order);

    Object& bar = (*guest._OrderBanner)["Patience/Bar"];
    const int parts = bar.ChildCount();
    // A second bite while the first effect is still under way adds no second piece, so the bar
    // gains one child from two calls.
    for (int bite = 0; bite < 2; ++bite) Spare::EffectEatCupcake(guest);
    EXPECT_EQ(bar.ChildCount(), parts + 1);
    Run(1.2f);
    EXPECT_EQ(bar.ChildCount(), parts) << "it has reached the end of the bar";
}

TEST_F(SpareLevelControlsTest, CoinsRiseFromAGuestWhoseOrderIsOutOfSight) {
    PlayerController& guest = Guest(0);
    ASSERT_TRUE(guest._OrderBanner->IsShown());
    Spare::HideOrderBanner(guest);
    EXPECT_FALSE(guest._OrderBanner->IsShown());
    spare->AddCoin(guest, 7);
    // The coin rises between 0.6 and 0.7 seconds after the call. Checking both sides of that
    // moment catches a delay that is lost as well as one that is too long.
    Run(0.6f);
    EXPECT_FALSE(Stage::Scene().GetBelow<PlusCoin>());
    Run(0.1f);
    ASSERT_TRUE(Stage::Scene().GetBelow<PlusCoin>());
    EXPECT_EQ(Stage::Scene().GetBelow<PlusCoin>()->txtNUmber->Shown(), "+7");
}

TEST_F(SpareLevelControlsTest, PopupsOpenOverTheKitchenAndTheEveningCanBeGivenUp) {
    const std::pair<void (*)(), const char*> ways[] = {{Spare::SPPopupShow, "StarterPack(Clone)"},
                                                       {Spare::showCongratualation, "Congratualation(Clone)"},
                                                       {Spare::ShowRatePopUp, "PopupRating(Clone)"}};
    for (const auto& [tap, popup] : ways) {
        tap();
        // Popups are looked up below the level's canvas, so one that opened elsewhere would fail
        // here. Each is destroyed before the next way is tried.
        Object* open = level->canvasParent->Child(popup);
        ASSERT_TRUE(open) << popup;
        open->Destroy();
    }
    Spare::GameOver();
    Run(1);
    EXPECT_TRUE(GameLost::intance);
}

TEST_F(SpareLevelControlsTest, TheLostPopupLosesTheLevelAndLeadsToTheMap) {
    Spare::ShowGameLost();
    Run(2);
    ASSERT_TRUE(GameLost::intance);
    EXPECT_EQ(GameConstan::GetHeart(), 4);
    GameLost::intance->BackMap();
    EXPECT_TRUE(RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10));
}

TEST_F(SpareLevelControlsTest, TheWayOnFromAWinCanBePlacedAndBroughtBack) {
    level->verdict.Win();
    // The win popup and its button come after a wait of unfixed length, so the test runs until
    // both are there, for 15 seconds at most.
    ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->btnGreat->IsShown(); }, 15));
    EXPECT_EQ(Preferences::GetInt("ScoreLevel1Type11"), 1);
    // The verdict has already fallen: giving up after a win must not show the lost popup.
    Spare::GameOver();
    EXPECT_FALSE(level->verdict._gameLose->IsShown());

    Object& button = *GameWin::intance->btnGreat;
    // Hidden by hand, so that its return can be put down to ActiveBtnGreat. That takes between 2.5
    // and 2.9 seconds, and the button must then stand at a height of -300.
    button.Hide();
    Spare::FixPositionButton();
    spare->ActiveBtnGreat();
    Run(2.5f);
    EXPECT_FALSE(button.IsShown());
    Run(0.4f);
    EXPECT_TRUE(button.IsShown());
    EXPECT_EQ(button.position.y, -300);
}
}  // namespace

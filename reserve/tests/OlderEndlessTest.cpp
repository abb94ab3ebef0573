/*
 * Plays the older endless mode, from its price and gem sums to its popups and the button that
 * leads in. The sums are static and read the shared OlderRun, while the popups are copied from
 * their templates, mostly into an open level 14, and then tapped or called. What they do is seen
 * in the purse, the stored keys and the time scale, which is 0 while a loss is on show and 1 when
 * play goes on.
 */
#include "core/storage/Deadline.h"
#include "core/wallet/Purse.h"
#include "reserve/EndlessControl.h"
#include "reserve/GameLostEndless.h"
#include "reserve/LevelEndLess.h"
#include "tests/kitchens/InKitchen.h"

namespace {
class OlderEndlessTest : public InKitchen {
protected:
    // Fixed numbers, on which the expected prices and gems below are based. OlderRun is shared, so
    // the destructor empties it again.
    OlderEndlessTest() { OlderRun = {.Coin1Endless = 30, .Coin2Endless = 70, .Gem1Endless = 1, .Gem2Endless = 10}; }
    ~OlderEndlessTest() override { OlderRun = {}; }
};

TEST_F(OlderEndlessTest, PricesAndGemsStepWithTheGuestsServed) {
    // The rows sit on both sides of each edge. The price goes from 30 to 70 between 50 and 51
    // guests. Earned gems grow by 1 at 50, 75 and 100, then by 10 from 125 on: 3 at 124, 13 at 125
    // and 23 at 150.
    const struct {
        int guests, price, offer, earned, gemEl, lost;
    } cases[] = {{24, 30, 20, 0, 0, 0}, {49, 30, 20, 0, 0, 1},  {50, 30, 20, 1, 0, 1},    {51, 70, 40, 1, 0, 1},
                 {75, 70, 40, 2, 1, 1}, {124, 70, 40, 3, 2, 1}, {125, 70, 40, 13, 3, 10}, {150, 70, 40, 23, 5, 10}};
    for (const auto& [guests, price, offer, earned, gemEl, lost] : cases) {
        SCOPED_TRACE(guests);
        EXPECT_EQ(GameLostEndless::CaculateNumCoin(guests), price);
        EXPECT_EQ(BuyEndless::Price(guests), offer);
        EXPECT_EQ(GameLostEndless::CaculateGemEarn(guests), earned);
        EXPECT_EQ(GameLostEndless::CaculateGemEl(guests), gemEl);
        EXPECT_EQ(GameLostEndless::CaculateLostGem(guests), lost);
    }
    // After two purchases even 0 guests cost 2 * 70 = 140, and no longer the first price of 30.
    OlderRun.numBuyEl = 2;
    EXPECT_EQ(GameLostEndless::CaculateNumCoin(0), 140);
}

TEST_F(OlderEndlessTest, GoingOnCostsCoinsAndEmptiesThePansAndLeavingPaysOnce) {
    Open(14);
    Put("Pan0", PanAt("Pan0").row.product);
    Pen<LevelRun>.typeError = LevelRun::NoBurn;
    Pen<LevelRun>.Current_Coins = 200;
    // One coin short of the price of 30, so buying is refused and time stays stopped. The run's
    // 200 coins are stored as the high score all the same.
    Purse::Set(&ModelReward::coin, 29);
    auto& lost = *Template::Find("Prefab/Older/Lost")->Copy(*level->canvasParent).Get<GameLostEndless>();
    lost.ButtonBuy();
    EXPECT_EQ(Time::scale, 0);
    EXPECT_EQ(Preferences::GetInt("highScoreLevel14"), 200);

    Purse::Set(&ModelReward::coin, 30);
    // Exactly 30 is enough, and leaves the purse empty. The pan is emptied too, so play does not
    // go on with the old food.
    lost.ButtonBuy();
    EXPECT_FALSE(lost.object.IsShown());
    EXPECT_EQ(At("Pan0").Holds(), 0u);

    lost.object.Show();
    // Leaving twice pays the run's 200 coins once: 0 + 200, not 400.
    for (int i = 0; i < 2; ++i) lost.BackMap();
    EXPECT_EQ(GameConstan::GetCoin(), 200);
    EXPECT_EQ(Preferences::GetInt("LostEndlessLV"), 1);
}

TEST_F(OlderEndlessTest, TheIntroductionShowsOneNoteAtATime) {
    Object& popup = Template::Find("Prefab/Older/Level")->Copy(Stage::Scene());
    const auto& notes = popup.Get<LevelEndLess>()->infor;
    Run(1);
    // Each pair is a button and the index of the note then shown. A second tap on the same button
    // closes its note; -1 matches no index, so all notes must be hidden.
    const std::pair<const char*, int> taps[] = {{"1", 0}, {"2", 1}, {"2", -1}};
    for (const auto& [button, shown] : taps) {
        Tap(popup[std::string("panelObject/Buttons/btnInfo") + button]);
        Run(0.3f);
        for (int i = 0; const Ref<Object>& note : notes) EXPECT_EQ(note->IsShown(), i++ == shown) << button;
    }
    Tap(popup["panelObject/btnClose"]);
    Run(1);
    EXPECT_FALSE(popup.IsShown());
}

TEST_F(OlderEndlessTest, AfterTheIntroductionTheDinerHasEveryUpgradeAndThePlayersOwnStaysAsItWas) {
    Open(14);
    // Removed first, so that finding it at the end would mean that the lent upgrades had been
    // written to the player's own.
    Preferences::DeleteKey("SodaUp");
    const auto enter = [] {
        ASSERT_TRUE(Scenes::Enter(Scenes::Find("older/kitchen")->number));
        Run(0.1f);
    };
    // The price of a food tells whether the kitchen counts with upgrades.
    const auto worth = [] { return Kitchen::instance->numbers.PriceOf(kAnyFood); };
    enter();
    const int own = worth();
    EXPECT_EQ(Kitchen::instance->Places(RowName::Dish).size(), 2u);

    // The introduction only has to be in the scene for the next entry to get the upgrades: a third
    // dish, higher prices and 3 seconds for each product.
    Template::Find("Prefab/Older/Level")->Copy(Stage::Scene());
    enter();
    EXPECT_GT(worth(), own);
    EXPECT_EQ(Kitchen::instance->Places(RowName::Dish).size(), 3u);
    for (const auto& [product, seconds] : Kitchen::instance->numbers.seconds) EXPECT_EQ(seconds, 3);
    // The player's own level for this is still 2, although the kitchen has just worked with more.
    EXPECT_EQ(Preferences::GetInt("Disk1"), 2);
    EXPECT_FALSE(Preferences::HasKey("SodaUp"));
}

TEST_F(OlderEndlessTest, WhoeverDeclinesTheOfferSeesTheLossAndTheLevelStillWaits) {
    Open(14);
    Purse::Set(&ModelReward::coin, 80);
    Object& offer = Template::Find("Prefab/Older/Buy")->Copy(*level->canvasParent);
    Run(0.5f);
    // Buying takes all 80 coins and lets time run on.
    Tap(offer["panelObject/btnBuy"]);
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    EXPECT_EQ(Time::scale, 1);
    offer.Show();
    Run(0.5f);
    // Declining the same offer, shown once more, brings up the loss and stops time.
    Tap(offer["panelObject/btnClose"]);
    EXPECT_TRUE(GameLostEndless::intance && GameLostEndless::intance->IsActive());
    EXPECT_EQ(Time::scale, 0);
}

TEST_F(OlderEndlessTest, TheButtonRestsForTwoHours) {
    // Saved with the clock a year ahead, the stored end lies far in the future. Even so the button
    // must not rest longer than its two hours.
    WallClock::Advance(365.0 * 24 * 3600);
    EndlessControl::saveTimeReloadEndless();
    WallClock::Advance(-365.0 * 24 * 3600);  // the clock had been ahead
    Deadline::FollowClock();                 // as the game does in the next frame
    auto& gate = *Template::Find("Prefab/Older/Gate")->Copy(Stage::Scene()).Get<EndlessControl>();
    Run(0.1f);
    gate.object.Show();
    Run(0.1f);
    EXPECT_EQ(gate.TimeReloadEndless->Shown(), "2:00:00");
    EXPECT_FALSE(gate.BtnEndlessLevel->interactable);
    // One second more than 2 * 3600. The button works again and its key is removed.
    WallClock::Advance(7201);
    Run(0.1f);
    EXPECT_TRUE(gate.BtnEndlessLevel->interactable);
    EXPECT_FALSE(Preferences::HasKey("Reload Endless Level"));
}
}  // namespace

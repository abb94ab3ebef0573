// How an evening ends or stops: won, lost, bought on, paused, begun anew. The buttons are tapped where the player sees
// them.
#include <set>

#include "boosters/BoostFixError.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "decoration/DecorateData.h"
#include "engine/text/Text.h"
#include "events/goals/AchievementData.h"
#include "lessons/TutorialCustomer.h"
#include "level/AfterEvening.h"
#include "level/AnimationWin.h"
#include "level/CoinsEffect.h"
#include "level/ComboRun.h"
#include "level/Congratualation.h"
#include "level/GameLost.h"
#include "level/GameWin.h"
#include "level/NeedBuyCus.h"
#include "level/PauseGameControll.h"
#include "level/TopBar.h"
#include "map/LoadData.h"
#include "scenes/PretendServices.h"
#include "store/ConfirmPopupIAP.h"
#include "store/PretendStore.h"
#include "store/StarterPackControler.h"
#include "tests/level/Evening.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIMessageBox.h"
#include "upgrades/Affordable.h"
#include "upgrades/UpgradeManage.h"
#include "upgrades/UpgradeNews.h"
#include "upgrades/Wares.h"

namespace {
class EndingsTest : public Evening {
protected:
    // Puts an empty scene under the map's number, so that tests can wait until Scenes::Current
    // gives that number without building a map.
    EndingsTest() {
        Scenes::Forget(GameSupportUI::kMapScene);
        Scenes::Register({.number = GameSupportUI::kMapScene, .name = "map"});  // whatever happens there
    }
    // Some tests plug in pretend services. They are taken out here, after each test, so that one
    // that stops early leaves none behind.
    ~EndingsTest() override { UnplugServices(); }

    // The place is looked up once, before the first tap. Further taps hit the same spot even if
    // the first has closed the window, which is how tests show that a hasty player pays or loses a
    // heart only once. The name hides the inherited Tap, hence the qualified call below.
    static void Tap(const Ref<Object>& screen, std::string_view button, int times = 1) {
        const Vec2 at = (*screen)[button].CanvasPosition();
        for (int i = 0; i < times; ++i) {
            WholeGame::Tap(at);
        }
    }
    // The time is up, and so many coins were earned.
    void EndWith(int coins) {
        Pen<LevelRun>.Current_Coins = coins;
        Pen<LevelRun>.TIME_LEVEL = 1;
        RunUntil([&] { return level->verdict._gameWin->IsShown() || level->verdict._CusBuyTime->IsShown(); }, 5);
    }
    // Sends everybody away and lowers the number of customers to those who have come already, so
    // that nobody else is due and the evening can close within the five seconds.
    void EndWithThoseWhoCame() const {
        for (PlayerController* guest : level->door.GetPlayer()) guest->RemoveCharacter();
        Pen<LevelRun>.CUS_NUM = GameSetting.num_customer;
        Run(5);
    }
    static void HasHadTheLessonOfUpgrades() {
        GameConstan::Learn(Feature::Upgrades);
        Preferences::SetInt("Pan1", 3);  // bought there
    }
    // The setup for most tests here: a goal of 100 coins in 60 seconds. So 99 coins fall short and
    // 100 win.
    static void OnTimedCoinLevel() {
        Pen<LevelSetup>.isFinish = GoalTypes::kCoinsInTime;
        Pen<LevelSetup>.STAR1 = 100;
        Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 60;
    }
    static std::string PictureOf(const Object& figure) { return figure.GetBelow<Image>()->Shown()->name; }
    static int Gems() { return GameConstan::GetGem(); }
};

TEST_F(EndingsTest, AWinIsWrittenDownAndPaidOnce) {
    GameConstan::SetLevelOpen(6);
    Pen<LevelRun>.PercentTotalCoin = 0;
    Begin(6, [] {
        OnTimedCoinLevel();
        Pen<LevelSetup>.Num_Class = 2;
    });
    Pen<LevelRun>.PercentTotalCoin = 15;
    const int coinsBefore = GameConstan::GetCoin();
    const int starsBefore = GameConstan::GetStar();
    EndWith(333);
    ASSERT_TRUE(level->verdict._gameWin->IsShown());
    // The bonus is 15 percent of 333, which is 49.95 and counts as 49 whole coins, so 382 are
    // paid. They must be in the purse when the win appears, not when its show is over.
    EXPECT_EQ(GameConstan::GetCoin(), coinsBefore + 333 + 49) << "safe before the cheers begin";
    ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->btnGreat->IsShown(); }, 15));

    // Checks all that a win writes down: coins, the spendable star, the number of wins, the next
    // open level and the level's own stars. It is called again at the end, so each of them must
    // have changed just once.
    const auto expectPaidOnce = [&] {
        EXPECT_EQ(GameConstan::GetCoin(), coinsBefore + 333 + 49);
        EXPECT_EQ(GameConstan::GetStar(), starsBefore + 1);
        EXPECT_EQ(Preferences::GetInt("IndextGameWin"), 1);
        EXPECT_EQ(GameConstan::GetLevelOpen(), 7);
        EXPECT_EQ(LevelStars::Of(6), 2);
    };
    expectPaidOnce();
    Run(1);
    EXPECT_EQ(GameWin::intance->txtTotalCoin->Shown(), "+382");

    // Showing the result anew and tapping its button three times are the two ways in which a
    // reward tied to the screen would be paid again.
    GameWin::intance->object.Hide();
    GameWin::intance->object.Show();
    Run(5);
    Tap(GameWin::intance->object, "panelObject/btnGreat", 3);
    RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10);
    EXPECT_EQ(Scenes::Current(), GameSupportUI::kMapScene);
    expectPaidOnce();
}

TEST_F(EndingsTest, AWinThatBringsAnUpgradeWithinReachSaysSoAndLeadsThere) {
    const struct { int number, purse; } wins[] = {{6, 10000}, {6, 0}, {15, 0}};  // the rich could have bought it before
    for (const auto& [number, purse] : wins) {
        SCOPED_TRACE(number);
        // News that was told in an earlier round would not be told again, so what has been seen is
        // forgotten before each win.
        UpgradeNews::seen->clear();
        GameConstan::SetLevelOpen(9);
        Purse::Set(&ModelReward::coin, purse);
        Begin(number, OnTimedCoinLevel);
        EndWith(1500);
        ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->btnGreat->IsShown(); }, 15));
        EXPECT_TRUE(GameWin::intance->News->IsShown());
        const std::string named = GameWin::intance->news;
        // With 10000 coins in the purse the upgrade was within reach before the evening, so the
        // win did not bring it and other news is shown. Only from an empty purse do the 1500 coins
        // make it new.
        EXPECT_EQ(named.starts_with("Upgrade ready"), purse == 0) << named;
        if (purse > 0) continue;
        Tap(GameWin::intance->object, "News");
        // After the last level of the restaurant a feast comes in between, and the way to the
        // upgrades goes on only once it has been closed.
        if (number == Restaurants.front().lastLevel) {
            Run(1.5f);
            const Ref<Object> feast = level->canvasParent->Child("Congratualation(Clone)");
            ASSERT_TRUE(feast);
            Tap(feast, "panelObject/btn_great");
        }
        ASSERT_TRUE(RunUntil([] { return Scenes::Current() == Restaurants.front().UpgradeScene(); }, 10));
        Run(1);
        // The tile that the news named must be marked in the shop and no other. The tiles are told
        // apart by putting each name into the news text.
        for (const auto& tile : UpgradeManage::intance->productUpgrade)
            EXPECT_EQ(
                tile->recoment->IsShown(),
                named == LocalizationText::Format("upgrade-news", LocalizationText::GetText(tile->ware.NameKey())))
                << tile->ware.item.key;
    }
}

TEST_F(EndingsTest, AWinThatBringsNoUpgradeTellsWhatComesNextAndLeadsThere) {
    HasHadTheLessonOfUpgrades();
    GameConstan::SetlevelUnlock(70);
    GameConstan::SetLevelOpen(60);
    const Ware& wish = *RecommendedIn(Restaurants.front());
    const int price = wish.Next()->price;
    const std::string& name = LocalizationText::GetText(wish.NameKey());
    // Two more such evenings pay for it, or not.
    for (const auto& [earned, news] : {std::pair(price / 4, std::string("2 more levels, then: Tomato!")),
                                       {price / 2, fmt::format("{}: {} coins to go!", name, price - price / 2)}}) {
        Purse::Set(&ModelReward::coin, 0);
        Begin(6, [] {
            OnTimedCoinLevel();
            // The goal is lowered so that a quarter of the price is enough to win, too.
            Pen<LevelSetup>.STAR1 = 50;
        });
        EndWith(earned);
        ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->News->IsShown(); }, 15));
        EXPECT_EQ(Words((*GameWin::intance->News)["txtNews"])->Shown(), news);
        Tap(GameWin::intance->object, "News");
        EXPECT_TRUE(RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10));
    }
}

TEST_F(EndingsTest, WhereTheKitchenIsCompleteAWinTellsOnceOfTheNextLookForTheRoom) {
    for (const Feature known : {Feature::Upgrades, Feature::Decoration}) GameConstan::Learn(known);
    GameConstan::SetlevelUnlock(70);
    GameConstan::SetLevelOpen(60);
    const Restaurant& diner = Restaurants.front();
    // Buys each ware up to its last step, which is reached when Next offers nothing more. With an
    // upgrade left, the news would be about that and not about the room.
    for (const Ware& ware : WaresOf(diner))
        while (const auto offer = ware.Next()) ware.Raise(*offer);
    int least = 0;
    // Finds the cheapest look that costs coins. A price of 0 is passed over, and a least of 0
    // means that none has been found yet.
    for (const LookForSale& one : DecorateData::Of(diner).ForSale())
        if (const int price = one.price.PriceCoin; price > 0 && (least == 0 || price < least)) least = price;
    ASSERT_GT(least, 0);
    // Emptied once before the loop, not in it, as the three evenings build on each other. If the
    // look costs 1000, the first leaves 500 to go, the second makes it affordable, and the third
    // has nothing new to say about it and turns to the next levels.
    Purse::Set(&ModelReward::coin, 0);
    const int earned = least / 2;
    for (const std::string& news :
         {fmt::format("New decoration: {} coins to go!", least - earned),
          std::string("Time for something new in the room!"), std::string("2 more levels, then: Tomato!")}) {
        Begin(6, OnTimedCoinLevel);
        EndWith(earned);
        ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->News->IsShown(); }, 15));
        EXPECT_EQ(GameWin::intance->news, news);
    }
}

TEST_F(EndingsTest, ATapHurriesTheCheersAndThenTheResult) {
    Begin(6, OnTimedCoinLevel);
    EndWith(150);
    const auto result = [] { return GameWin::intance && GameWin::intance->object.IsActive(); };
    const auto tapTheDark = [&] { Tap(level->object, "Panel"); };
    // The cheers last longer than these two seconds, so the result that is there 0.6 seconds after
    // the tap was brought by the tap.
    Run(2);
    ASSERT_FALSE(result());
    tapTheDark();
    Run(0.6f);
    ASSERT_TRUE(result());
    EXPECT_FALSE(GameWin::intance->btnGreat->IsShown());
    // The second tap goes to the same spot but now finds the result counting up. It must jump to
    // its end, with the button shown and the full sum of 150 written.
    tapTheDark();
    Run(0.6f);
    EXPECT_TRUE(GameWin::intance->btnGreat->IsShown());
    EXPECT_EQ(GameWin::intance->txtTotalCoin->Shown(), "+150");
}

TEST_F(EndingsTest, TheJarGetsTheDecorationBonusOnceAndCountsDownFromWhatItGets) {
    PlugInPretendServices();  // somebody sells the jar
    GameConstan::SetlevelUnlock(Restaurants[1].lastLevel);
    GameConstan::SetLevelOpen(Opening(Feature::CoinJar).level);
    Begin(6, OnTimedCoinLevel);
    Pen<LevelRun>.PercentTotalCoin = 50;
    // 200 coins and half of them on top make 300, for the text as well as for the jar. If the
    // bonus were added twice it would be 450.
    EndWith(200);
    Run(0.1f);
    const Text& coins = *level->verdict._gameWin->Get<AnimationWin>()->txtCoin;
    EXPECT_EQ(coins.Shown(), "+300");
    EXPECT_EQ(GameData::totalCoinPantry, 300);
    // The first number after 300 shows that the count runs down from the full sum; it may lie
    // anywhere from 260 to 300, depending on the frame.
    ASSERT_TRUE(RunUntil([&] { return coins.Shown() != "+300"; }, 2));
    EXPECT_NEAR(std::stoi(coins.Shown()), 280, 20);
}

TEST_F(EndingsTest, WhoeverClosesTheGameDuringTheCheersHasWon) {
    Begin(6, OnTimedCoinLevel);
    EndWith(120);
    Run(1);
    // Tears everything down one second into the cheers. Coins and the next level must already be
    // stored, as no later step of the win gets a chance to run.
    Stage::Clear();
    EXPECT_EQ(GameConstan::GetLevelOpen(), 7);
    EXPECT_EQ(GameConstan::GetCoin(), 120);
}

TEST_F(EndingsTest, ADeclinedOfferLosesTheLevelAndAHeart) {
    Begin(6, OnTimedCoinLevel);
    const int hearts = GameConstan::GetHeart();
    EndWith(80);
    ASSERT_TRUE(level->verdict._CusBuyTime->IsShown());
    Run(1.5f);
    // Seeing the offer costs nothing; the heart goes only when it is declined. The two taps on the
    // closing button must take one heart, not two.
    EXPECT_EQ(GameConstan::GetHeart(), hearts);
    EXPECT_TRUE((*level->verdict._CusBuyTime)["panelObject/btnClose/Heart"].IsShown()) << "it says what it costs";
    Tap(*level->verdict._CusBuyTime, "panelObject/btnClose", 2);
    Run(2);
    ASSERT_TRUE(level->verdict._gameLose->IsShown());
    EXPECT_EQ(GameConstan::GetHeart(), hearts - 1);
    EXPECT_EQ(Preferences::GetInt("indextGameLost"), 1);
    EXPECT_EQ(GameSetting.typeError, GameSetting.NoEnoughGoal);
    EXPECT_EQ(GameSetting.state, LevelState::Lost);
    EXPECT_EQ(GameLost::intance->txtBarCoins->Shown(), "80");
    Tap(*level->verdict._gameLose, "panelObject/btnAgain");
    RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10);
    EXPECT_EQ(Scenes::Current(), GameSupportUI::kMapScene);
}

TEST_F(EndingsTest, TheGoalIsReachedByItsLastCoin) {
    for (const int coins : {99, 100}) {
        Begin(6, OnTimedCoinLevel);
        EndWith(coins);
        EXPECT_EQ(GameSetting.state == LevelState::Won, coins == 100);
    }
}

TEST_F(EndingsTest, TheKitchenClosesWhenTheLastGuestIsOutOfTheDoor) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kCoins;
        // One customer is expected and one is enough, so serving this guest both reaches the goal
        // and empties the evening.
        Pen<LevelSetup>.STAR1 = Pen<LevelSetup>.paceAtOpening.CUS_NUM = 1;
    });
    const PlayerController& guest = Guest(0);
    ServeAll(guest);
    ASSERT_TRUE(RunUntil([] { return GameSetting.IsDecided(); }, 10));
    EXPECT_EQ(guest.stage, Visit::Stage::Gone);
    // The evening is decided at the stage Gone, before the guest is also marked as away. Waiting
    // for that mark would keep the player looking at an empty kitchen.
    EXPECT_FALSE(guest.isAway) << "and no later";
}

TEST_F(EndingsTest, AComboThatIsStillCheeredAtTheEndReachesTheWallet) {
    Begin(6, OnTimedCoinLevel);
    Pen<Economy>.rewardCombo3 = 50;
    PlayerController& guest = Guest(0);
    // Three dishes make the combo, whose reward of 50 is still being cheered when the time runs
    // out. It has to join the 100 earned coins before the result is added up.
    for (int dishes = 0; dishes < 3; ++dishes) ComboRun::Served(guest.object);
    EndWith(100);
    ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->btnGreat->IsShown(); }, 15));
    EXPECT_EQ(GameWin::intance->txtTotalCoin->Shown(), "+150");
    EXPECT_EQ(GameConstan::GetCoin(), 150);
}

TEST_F(EndingsTest, ALossSaysWhyAndLeadsBackWithOneTap) {
    // One row is one loss: the goal type, the coins out of 100, the error, and the text keys
    // expected for title, reason and advice. No advice means that the bubble stays hidden. The
    // last three columns say how far the player is and what is at hand, as the same loss is
    // answered differently with a lollipop or a till.
    const struct {
        int goal, coins;
        LevelRun::TypeError error;
        const char *title, *reason, *advice;
        int open = 20;
        bool hasTill = false;
        int lollipops = 0;
    } losses[] = {{4, 0, LevelRun::NoEnoughGoal, "not-this-time", "out-of-time", "Tutorial1207"},
                  {4, 0, LevelRun::NoEnoughGoal, "not-this-time", "out-of-time", nullptr, 4},  // nothing is sold yet
                  {4, 90, LevelRun::NoEnoughGoal, "so-close", "short-of-goal", "Tutorial88"},
                  {4, 90, LevelRun::NoBurn, "so-close", "no-burning-rule", "needed-wonder-pan"},
                  {5, 90, LevelRun::NoTrash, "so-close", "no-bin-rule", nullptr},
                  {3, 60, LevelRun::NoCusLeave, "not-this-time", "no-leaving-rule", "Tutorial87", 20, false, 1},
                  {3, 60, LevelRun::NoCusLeave, "not-this-time", "no-leaving-rule", "Tutorial88"},  // that is at hand
                  {1, 90, LevelRun::NoEnoughGoal, "so-close", "short-of-goal", "Tutorial1207", 20, true},
                  {1, 90, LevelRun::NoEnoughGoal, "so-close", "short-of-goal", "needed-golden-till"}};
    Learns({Booster::DoubleCoins, Booster::NoBurning});
    // Happy Hour is made unknown again, so that the cook's advice is chosen from the boosters the
    // rows are about.
    GameConstan::Forget(Booster::HappyHour);
    for (const auto& loss : losses) {
        GameConstan::SetLevelOpen(loss.open);
        Purse::Set(Booster::Lollipop, loss.lollipops);
        Begin(6, [&loss] { OnTimedCoinLevel(), Pen<LevelSetup>.isFinish = loss.goal; });
        Guest(0);
        Pen<LevelRun>.Current_Coins = loss.coins;
        Pen<LevelRun>.atWork[Booster::DoubleCoins] = loss.hasTill;
        level->verdict.Lose(loss.error);
        Run(4);
        EXPECT_EQ(GameLost::intance->txtTitle->Shown(), LocalizationText::GetText(loss.title));
        // The coins short of 100 are offered to each text: with 90 earned, a reason with a gap for
        // a number says 10.
        EXPECT_EQ(GameLost::intance->txtReason->Shown(), LocalizationText::Format(loss.reason, 100 - loss.coins));
        EXPECT_EQ(GameLost::intance->bubbleRecoment->IsShown(), loss.advice != nullptr);
        if (loss.advice) {
            EXPECT_EQ(GameLost::intance->txtRecoment->Shown(), LocalizationText::GetText(loss.advice));
        }
        EXPECT_TRUE(level->door.GetPlayer().empty());

        // A starter pack that is due but cannot be shown must not stop the way back to the map.
        StarterPackControler::isBought = true;  // due, but there is none to show
        AfterEvening::due->hasStaterPack = true;
        Tap(*level->verdict._gameLose, "Side/btnBackMap");
        ASSERT_TRUE(RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10));
    }
}

TEST_F(EndingsTest, TheReasonForALossIsStillTrueAfterHelp) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kCoins;
        Pen<LevelSetup>.STAR1 = 1000;
    });
    // Twelve have left hungry and only four were served. Help that was bought before the loss must
    // not wipe these numbers out, since the reason is told from them.
    Pen<LevelRun>.cus_out_hungry = 12;
    Pen<LevelRun>.Current_Cus = 4;
    level->verdict.GoOnWithMore();
    level->verdict.Lose(LevelRun::NoEnoughGoal);
    EXPECT_EQ(GameLost::intance->txtReason->Shown(), LocalizationText::GetText("too-many-hungry"));
}

TEST_F(EndingsTest, WhoeverIsAdvisedToBuyABetterKitchenIsLedThereAndBack) {
    GameConstan::SetLevelOpen(20);
    Begin(6, OnTimedCoinLevel);
    level->verdict.Lose(LevelRun::NoEnoughGoal);
    Run(2);
    Tap(*level->verdict._gameLose, "bubbleRecoment");
    const int upgrades = Restaurants.front().UpgradeScene();
    EXPECT_TRUE(RunUntil([=] { return Scenes::Current() == upgrades; }, 10));
    // The way to the shop remembers the level that was lost, so that the player can be led back to
    // level 6 from there.
    EXPECT_EQ(GameSupportUI::comesFor->levelScroll, 6);
    EXPECT_TRUE(GameSupportUI::comesFor->fromUgrade);
}

TEST_F(EndingsTest, WhereNothingCanBurnAReachedGoalIsSafe) {
    GameConstan::Learn(Feature::Upgrades);
    // An empty warning means that nothing can take the goal any more. Both evenings have the
    // booster against burning, but under the rules of 18 a guest who leaves can still spoil it.
    for (const auto& [rules, warning] : {std::pair(4, ""), {18, "no-leaving-till-closing"}}) {
        Begin(6, [rules] { OnTimedCoinLevel(), Pen<LevelSetup>.isFinish = rules; });
        Pen<LevelRun>.atWork[Booster::NoBurning] = true;
        Pen<LevelRun>.Current_Coins = 100;
        TopBar::instance->updateProgressCoin();
        const Ref<Object>& plaque = TopBar::instance->tillClosing;
        const bool isSafe = std::string_view(warning).empty();
        EXPECT_EQ(TopBar::instance->reached->IsShown(), isSafe);
        EXPECT_EQ(plaque->IsShown(), !isSafe);
        if (isSafe) continue;
        EXPECT_EQ((*plaque)["txtTillClosing"].Get<Text>()->Shown(), LocalizationText::GetText(warning));
    }
}

TEST_F(EndingsTest, ABoosterThatMakesTheGoalSafeSaysSo) {
    GameConstan::Learn(Feature::Upgrades);
    Begin(6, [] { OnTimedCoinLevel(), Pen<LevelSetup>.isFinish = GoalTypes::kNoBurningInTime; });
    Pen<LevelRun>.Current_Coins = 100;
    TopBar::instance->updateProgressCoin();
    EXPECT_TRUE(TopBar::instance->tillClosing->IsShown());
    Pen<LevelRun>.atWork[Booster::NoBurning] = true;
    // Nobody tells the bar about the booster here, as updateProgressCoin is not called again. It
    // has to notice the change by itself in the next frames.
    Run(0.1f);
    EXPECT_FALSE(TopBar::instance->tillClosing->IsShown());
    EXPECT_TRUE(TopBar::instance->reached->IsShown());
}

TEST_F(EndingsTest, OnceTheGoalIsSafeTheLastGuestsPayForWhatThePlayerSavesFor) {
    HasHadTheLessonOfUpgrades();
    GameConstan::SetLevelOpen(11);
    Purse::Set(&ModelReward::coin, 0);
    Begin(11, OnTimedCoinLevel);
    const Ref<Object>& plaque = TopBar::instance->tillClosing;
    // Sets the coins, lets the bar count them and gives back the words on the plaque, or nothing
    // if it is hidden. The checks then climb from below the goal to beyond the price.
    const auto saysWith = [&](int coins) {
        Pen<LevelRun>.Current_Coins = coins;
        TopBar::instance->updateProgressCoin();
        return plaque->IsShown() ? (*plaque)["txtTillClosing"].Get<Text>()->Shown() : "";
    };
    EXPECT_EQ(saysWith(50), "") << "the goal comes first";
    const Ware& wish = *RecommendedIn(Restaurants.front());
    const int price = wish.Next()->price;
    // The plaque names what is still lacking: 80 coins below the price it says 80, and 40 after
    // the next tip. From the price on, the words stay the same however much more comes in.
    EXPECT_NE(saysWith(price - 80).find("80"), std::string::npos);
    EXPECT_NE(saysWith(price - 40).find("40"), std::string::npos);
    const std::string ready = saysWith(price);
    EXPECT_NE(ready.find(LocalizationText::GetText(wish.NameKey())), std::string::npos) << ready;
    EXPECT_EQ(saysWith(price + 40), ready);
}

TEST_F(EndingsTest, WhatTheLastGuestsPayForIsToldWhenTheRibbonHasGone) {
    std::string wish;
    Begin(11, OnTimedCoinLevel);
    TopBar& bar = *TopBar::instance;
    // Puts the test's own answer in place of the bar's. The string is captured by reference, so a
    // wish set later is seen at the next update.
    bar.stillToWin = [&wish](const std::string&) { return wish; };
    Pen<LevelRun>.Current_Coins = 100;
    bar.updateProgressCoin();
    Run(0.5f);
    wish = "Salmon";  // the next tip brings it within reach
    bar.updateProgressCoin();
    Run(0.5f);
    ASSERT_TRUE(bar.ribbon->IsShown());
    // The plaque is shrunk to nothing while the ribbon runs, instead of being hidden, and grows to
    // full size when the ribbon has gone.
    EXPECT_EQ(bar.tillClosing->scale.x, 0) << "it would lie under the ribbon";
    Run(3);
    EXPECT_FALSE(bar.ribbon->IsShown());
    EXPECT_EQ(bar.tillClosing->scale.x, 1);
}

TEST_F(EndingsTest, ANewcomersCoinsAreCountedOnlyWhenTheyBuySomethingAfterTheWin) {
    Preferences::DeleteKey("TutorialUpgrade");
    // Winning the level before this one opens the level at which the first ware is sold. If that
    // is 4, the coins matter to a newcomer in level 3, but in level 2 only the star is worth
    // telling.
    const int sold = FirstWish()->Next()->levelUnlock;
    for (const int number : {sold - 2, sold - 1}) {
        GameConstan::SetLevelOpen(number);
        Begin(number, OnTimedCoinLevel);
        Pen<LevelRun>.Current_Coins = 100;
        TopBar::instance->updateProgressCoin();
        const std::string says = Words((*TopBar::instance->tillClosing)["txtTillClosing"])->Shown();
        EXPECT_EQ(says, number == sold - 1 ? FirstWish()->News(100) : LocalizationText::GetText("star-at-closing"));
    }
}

TEST_F(EndingsTest, WhoHasLeftHungryDoesNotCheerAtTheWinAndNobodyCheersTwice) {
    constexpr std::size_t kRegulars = 9, kPlaces = 3;
    for (const std::size_t leave : {kRegulars - kPlaces, kRegulars - 1}) {
        Begin(6, OnTimedCoinLevel);
        std::set<std::string> hungry;
        // Counts pictures, not visits. A figure that comes and leaves hungry twice is in the set
        // once, so the loop runs until enough different ones have gone.
        while (hungry.size() < leave) {
            PlayerController& guest = Guest(0);
            hungry.insert(PictureOf(guest.animationSpine->object));
            guest.SetPatience(0);
            Run(0.1f);
        }
        EndWith(100);
        Object& win = *level->verdict._gameWin;
        std::set<std::string> cheering;
        for (const auto& [i, guest] : win["Complete/Place/Crowd"].Numbered("Guest")) {
            if (!guest.get().IsShown()) continue;
            EXPECT_FALSE(hungry.contains(PictureOf(guest)));
            EXPECT_TRUE(cheering.insert(PictureOf(guest)).second);
        }
        // Of nine regulars, six have left in the first round and three can fill the crowd's
        // places; in the second, eight have left and one cheers alone. The places without a guest
        // stay hidden.
        EXPECT_EQ(cheering.size(), kRegulars - leave);
        EXPECT_FALSE(hungry.contains(PictureOf(win["GameWin/Guest"])));
        EXPECT_TRUE(win["GameWin/Guest"].IsShown());
    }
}

// Far from the goal neither a lollipop nor a minute more would have won the evening.
TEST_F(EndingsTest, FarFromTheGoalTheCookNamesWhatThePlayerCanBuyOrKeepsQuiet) {
    // Level 71 is lost without a coin each time. The cook names a ware only if its level is open
    // and the purse can pay for it: with an empty purse, or with level 70 as the highest, the
    // bubble stays away.
    const struct {
        int open, coins;
        bool isNamed;
    } losses[] = {{71, 100000, true}, {71, 0, false}, {70, 100000, false}};  // all is locked
    const Restaurant& donuts = RestaurantOfLevel(71);
    GameConstan::SetlevelUnlock(donuts.lastLevel);
    for (const auto& loss : losses) {
        GameConstan::SetLevelOpen(loss.open);
        Purse::Set(&ModelReward::coin, loss.coins);
        Begin(71, OnTimedCoinLevel);
        level->verdict.Lose(LevelRun::NoEnoughGoal);
        Run(2);
        ASSERT_EQ(GameLost::intance->bubbleRecoment->IsShown(), loss.isNamed);
        if (!loss.isNamed) continue;
        const std::string name = LocalizationText::GetText(RecommendedIn(donuts)->NameKey());
        EXPECT_NE(GameLost::intance->txtRecoment->Shown().find(name), std::string::npos);
    }
}

// The bar is full, so the player believes to have won.
TEST_F(EndingsTest, WhatCanStillTakeAReachedGoalIsSaidBeforeAndAfter) {
    GameConstan::Learn(Feature::Upgrades);
    const std::string warning = LocalizationText::GetText("no-burning-till-closing");
    // Plays the same broken rule twice, once with the second chance bought and once with it
    // declined.
    for (const bool isSaved : {true, false}) {
        Begin(6, [] { OnTimedCoinLevel(), Pen<LevelSetup>.isFinish = GoalTypes::kNoBurningInTime; });
        Guest(0);
        const Ref<Object>& plaque = TopBar::instance->tillClosing;
        EXPECT_FALSE(plaque->IsShown());
        Pen<LevelRun>.Current_Coins = 100;
        TopBar::instance->updateProgressCoin();
        // The bar is full at 100 coins, but a burnt dish would still lose the evening, so the
        // plaque has to say so.
        ASSERT_TRUE(plaque->IsShown());
        EXPECT_EQ((*plaque)["txtTillClosing"].Get<Text>()->Shown(), warning);

        level->verdict.BreakRule(LevelRun::NoBurn);
        Run(1.5f);
        const BoostFixError& chance = *BoostFixError::intance;
        EXPECT_EQ(chance.txtQuestion->Shown(), LocalizationText::GetText("save-star"));
        EXPECT_EQ(chance.txtRule->Shown(), LocalizationText::GetText("saved-for-good"));
        Tap(*level->verdict.popupBuyError, isSaved ? "panelObject/btnBuy" : "panelObject/btnClose");
        Run(0.5f);
        // After the purchase the goal counts as reached for good: plaque and rule sign go and the
        // reached mark comes. After declining, the signs stay as they were, and the loss gives the
        // very warning as its reason.
        EXPECT_EQ(plaque->IsShown(), !isSaved) << "nothing can take the goal any more";
        EXPECT_EQ(TopBar::instance->reached->IsShown(), isSaved);
        EXPECT_EQ(TopBar::instance->bg_iconFinish->IsShown(), !isSaved) << "nor does the rule hold any more";
        EXPECT_EQ((*TopBar::instance->ribbon)["txtReached"].Get<Text>()->Shown(),
                  LocalizationText::GetText(isSaved ? "star-saved" : "nearly-won"));
        if (isSaved) continue;
        ASSERT_TRUE(RunUntil([&] { return level->verdict._gameLose->IsShown(); }, 5));
        EXPECT_EQ(GameLost::intance->txtTitle->Shown(), LocalizationText::GetText("so-close"));
        EXPECT_EQ(GameLost::intance->txtReason->Shown(), warning);
    }
}

TEST_F(EndingsTest, TheFirstHungryGuestIsExplainedAfterTheSecondChance) {
    GameConstan::Forget(TutorialCustomer::kKey);
    Begin(6, [] { OnTimedCoinLevel(), Pen<LevelSetup>.isFinish = GoalTypes::kNobodyLeavesInTime; });
    Guest(0).SetPatience(0);
    Run(1.5f);
    // The guest who left has also broken the rule, so the offer comes first. The explanation has
    // to wait until it is answered, or two windows would ask for the player at once.
    EXPECT_FALSE(TutorialCustomer::isTutorial);
    Tap(*level->verdict.popupBuyError, "panelObject/btnBuy");
    Run(1);
    EXPECT_TRUE(TutorialCustomer::isTutorial);
}

TEST_F(EndingsTest, AgainLeadsToTheLevelAndOnceByWayOfAPresentInTheShop) {
    GameConstan::SetLevelOpen(6);
    for (const bool isDue : {true, false}) {
        Begin(6, OnTimedCoinLevel);
        level->verdict.Lose(LevelRun::NoEnoughGoal);
        Run(2);
        // A present for this loss must be looked for in the street of the level that was played.
        // The number is changed to another street here, and must be set back on the way out.
        Pen<RunningGame>.idRestaurant = GameSupport::DONUT;  // another street was on its way when the level began
        Tap(*level->verdict._gameLose, "panelObject/btnAgain");
        EXPECT_EQ(GameSupportUI::comesFor->isAnotherTry, !isDue) << "the first lost heart is explained on the way";
        // The first loss leads through the shop, where the present waits. Later ones go to the
        // map, marked as another try.
        const int leadsTo = isDue ? Restaurants.front().UpgradeScene() : GameSupportUI::kMapScene;
        EXPECT_TRUE(RunUntil([leadsTo] { return Scenes::Current() == leadsTo; }, 10));
        EXPECT_EQ(GameSetting.idRestaurant, GameSupport::BURGER);
        EXPECT_EQ(UpgradeLesson::hasTutorialLost, isDue);
        // Marks both explanations as known, so that the second round finds nothing due and takes
        // the direct way.
        GameConstan::Learn(Feature::Consolation);
        GameConstan::Learn(Feature::LostHeart);
    }
    UpgradeLesson::hasTutorialLost = true;
    Begin(6, OnTimedCoinLevel);
    level->verdict.Win();
    EXPECT_TRUE(UpgradeLesson::hasTutorialLost) << "a present isn't lost by winning first";
}

TEST_F(EndingsTest, AMissedGoalAlwaysBringsAnOfferThatSaysWhatWinningTakes) {
    // The first help costs 20 gems and the second 50, which makes the 70 that some rows expect.
    // The till's price is set to 13 below, so that a row can have just enough for both.
    const int help = GameSetting.priceBuyNMC.Of(1), till = 13;
    GameConstan::Learn(Booster::DoubleCoins);
    const struct {
        const char* what;
        int coins, gems, tills;
        const char* title;
        const char* advice = nullptr;
        int inAll = 0;         // gems that it speaks of
        bool hasShop = false;  // it sells gems
    } cases[] = {
        {"little is missing", 90, help, 0, "so-close"},
        {"more is missing", 60, help, 0, "not-over-yet", "more-than-once", 70},
        {"half, and a Golden Till is there", 50, help, 1, "not-over-yet", "help-and-till"},
        {"half, and one can be bought", 50, help + till, 0, "not-over-yet", "help-and-till"},
        {"half, and the gems are gone with the help", 50, help, 0, "not-over-yet", "more-than-once", 70},
        {"a third", 30, 1000, 3, "not-this-time", "hardly-to-win"},
        {"nothing was earned", 0, 0, 0, "not-this-time", "hardly-to-win"},
        {"little, and the gems for it, which can't be had", 90, help - 1, 0, "so-close"},
        {"little, and the gems for it, which the shop has", 90, help - 1, 0, "so-close", nullptr, 0, true},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        // Only the last row has a shop. The two rows before the end differ in nothing else, and
        // both must offer the help although a gem is lacking.
        if (one.hasShop) Purchases::service = std::make_shared<PretendStore>();
        Purse::Set(&ModelReward::whisk, one.gems);
        Preferences::SetInt(std::string(About(Booster::DoubleCoins).stock), one.tills);
        Begin(6, [] {
            OnTimedCoinLevel();
            // Help is free while the first star is played for, so the evening is set to the second
            // star to have prices at all.
            Pen<LevelSetup>.Num_Class = 2;
        });
        Pen<Economy>.PriceBoostX3[Booster::DoubleCoins] = till;
        Pen<LevelRun>.Current_Coins = one.coins;
        Pen<LevelRun>.TIME_LEVEL = 1;
        Run(3);
        ASSERT_TRUE(level->verdict._CusBuyTime->IsShown());
        Object& panel = (*level->verdict._CusBuyTime)["panelObject"];
        EXPECT_EQ(panel["Title/txtTitle"].Get<Text>()->Shown(), LocalizationText::GetText(one.title));
        ASSERT_EQ(panel["txtAdvice"].IsShown(), one.advice != nullptr);
        // With advice against it, the button that closes is the larger one; otherwise it is the
        // one that buys.
        EXPECT_EQ(panel["btnClose"].scale.x > panel["btnBuy"].scale.x, one.advice != nullptr);
        if (one.advice) {
            EXPECT_EQ(Words(panel["txtAdvice"])->Shown(), LocalizationText::Format(one.advice, one.inAll));
        }
        // Only who cannot pay goes on from here: the tap must take no gems and open the window for
        // buying some, above the offer and not in its place.
        if (one.gems >= help) continue;
        Tap(*level->verdict._CusBuyTime, "panelObject/btnBuy");
        Run(1);
        EXPECT_EQ(Gems(), one.gems);
        EXPECT_TRUE(Stage::FindComponent<ConfirmPopupIAP>()) << "as wherever gems are missing";
        EXPECT_TRUE(level->verdict._CusBuyTime->IsShown()) << "it waits below that window";
    }
    Purchases::service = nullptr;
}

TEST_F(EndingsTest, AWonStarIsCountedAtTheNextGate) {
    Begin(6, OnTimedCoinLevel);
    EndWith(100);
    const auto sign = [] { return (*GameWin::intance->Sign)["txtGate"].Get<Text>()->Shown(); };
    ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->Gate->IsShown(); }, 10));
    EXPECT_EQ(sign(), "0/17");
    Run(1.5f);
    // The sign first shows the old number and then counts the star that was just won, so it is
    // read twice, 1.5 seconds apart.
    EXPECT_EQ(sign(), "1/17");
}

TEST_F(EndingsTest, TheFirstEveningsHelpIsFree) {
    Purse::Set(&ModelReward::whisk, 0);
    Begin(6, OnTimedCoinLevel);
    // The purse is empty and no star has been won here yet, so the help must be given for nothing,
    // and given again when the second try falls short, too.
    for (const int coins : {60, 90}) {
        EndWith(coins);
        ASSERT_TRUE(level->verdict._CusBuyTime->IsShown()) << coins;
        EXPECT_EQ(Words((*level->verdict._CusBuyTime)["panelObject/txtAdvice"])->Shown(),
                  LocalizationText::GetText("as-often-as-needed"));
        Run(1.5f);
        Tap(*level->verdict._CusBuyTime, "panelObject/btnBuy");
        Run(0.5f);
        ASSERT_EQ(GameSetting.state, LevelState::Playing);
    }
    EndWith(100);
    EXPECT_TRUE(level->verdict._gameWin->IsShown());

    Begin(6, OnTimedCoinLevel);
    EndWith(0);
    EXPECT_TRUE(level->verdict._CusBuyTime->IsShown()) << "a beginner who has served nobody yet";
}

TEST_F(EndingsTest, WhenTooManyGuestsHaveLeftTheEveningGoesOnAndThreeMoreAreOfferedAtItsEnd) {
    Purse::Set(&ModelReward::whisk, GameSetting.priceBuyNMC.Of(1));
    Begin(6, [] {
        Pen<LevelSetup>.Num_Class = 2;  // first stars there have free help
        Pen<LevelSetup>.isFinish = GoalTypes::kGuests;
        Pen<LevelSetup>.STAR1 = 3;
        Pen<LevelSetup>.paceAtOpening.CUS_NUM = 3;
    });
    Pen<LevelRun>.Current_Cus = 1;
    const Object& info = (*TopBar::instance->barLeaving)["Info"];
    // One guest counts as served, three are expected and three are needed: 1 + 3 - 3 leaves one
    // who may go. Each hungry guest below takes one from that, so the rounds see 1, 0 and -1. At 0
    // the evening can still be won; at -1 it cannot without help.
    for (const auto& [left, belowGoal] :
         {std::pair(1, ""), {0, "Lose no more guests till closing!"}, {-1, "Too many guests left hungry."}}) {
        Run(0.1f);
        Object& plaque = *TopBar::instance->tillClosing;
        EXPECT_EQ(plaque.IsShown(), left < 1);
        EXPECT_EQ(plaque["txtTillClosing"].Get<Text>()->Shown(), belowGoal);
        EXPECT_EQ((*TopBar::instance->barLeaving)["Missed"].IsShown(), left < 0) << "0 isn't lost yet";
        EXPECT_EQ(TopBar::instance->btnAnew->IsShown(), left < 0) << "nobody has to wait for the offer";
        EXPECT_EQ(TopBar::instance->txtLeaving->Shown(), std::to_string(std::max(left, 0)));
        EXPECT_FALSE(info.IsShown()) << "it would hide the orders below it";
        EXPECT_TRUE(LevelState::IsInPlay());
        Guest(0).SetPatience(0);
        Run(1.5f);
    }
    // All three have left now, and the offer comes without waiting for anybody else.
    ASSERT_TRUE(RunUntil([&] { return level->verdict._CusBuy->IsShown(); }, 10));
    EXPECT_EQ((*level->verdict._CusBuy)["panelObject/Title/txtTitle"].Get<Text>()->Shown(),
              LocalizationText::GetText("too-few-guests"));
    Run(1.5f);
    Tap(*level->verdict._CusBuy, "panelObject/btnBuy");
    Run(0.3f);
    EXPECT_TRUE(LevelState::IsInPlay());
    // Three more guests come with the help. With the one already counted that makes four for a
    // goal of three, so one may leave again and the warning goes.
    EXPECT_EQ(TopBar::instance->txtCUS_NUM->Shown(), "3");
    EXPECT_EQ(TopBar::instance->txtLeaving->Shown(), "1");
    EXPECT_FALSE(TopBar::instance->tillClosing->IsShown());
}

// Whoever needs four more customers has to pay for six.
TEST_F(EndingsTest, WhereCustomersAreCountedTheSignNamesThePriceThatTheOfferThenAsks) {
    const int once = GameSetting.priceBuyNMC.Of(1), twice = once + GameSetting.priceBuyNMC.Of(2);
    // In a row, tooMany is how many guests the goal lies above those who come; at -1 there is one
    // to spare. A null advice means that no offer is expected, an empty one that the offer comes
    // without advice.
    const struct {
        int star, tooMany;
        const char *sign, *advice;
        int gems = 0;
    } cases[] = {{2, -1, "may-leave", nullptr},
                 {2, 0, "no-leaving-till-closing", nullptr},
                 {2, 3, "too-many-left", "", once},
                 {2, 4, "too-many-left", "more-than-once", twice},
                 {1, 9, "free-guests-come", "as-often-as-needed"}};
    for (const auto& one : cases) {
        SCOPED_TRACE(fmt::format("star {}, {} too many have left", one.star, one.tooMany));
        Begin(6, [&one] {
            Pen<LevelSetup>.Num_Class = one.star;
            Pen<LevelSetup>.isFinish = GoalTypes::kGuests;
            Pen<LevelSetup>.STAR1 = 10;
            // With 3 too many gone, seven guests come for a goal of ten and one help of three is
            // enough. With 4, six come and two helps are needed, so both prices together are
            // named.
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = 10 - one.tooMany;
        });
        Run(0.1f);
        EXPECT_EQ((*TopBar::instance->barLeaving)["Info/Words"].Get<Text>()->Shown(),
                  LocalizationText::Format(one.sign, one.gems));
        if (!one.advice) continue;
        // Counts all who come as served, so that exactly tooMany guests are lacking when the
        // evening closes.
        Pen<LevelRun>.Current_Cus = 10 - one.tooMany;
        EndWithThoseWhoCame();
        ASSERT_TRUE(level->verdict._CusBuy->IsShown());
        const Object& advice = (*level->verdict._CusBuy)["panelObject/txtAdvice"];
        EXPECT_EQ(advice.IsShown() ? advice.Get<Text>()->Shown() : "",
                  *one.advice ? LocalizationText::Format(one.advice, one.gems) : "");
    }
}

// Ten guests are missing, and help brings three at a time.
TEST_F(EndingsTest, WhereHelpIsFreeNothingSaysThatTheEveningIsLost) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kGuests;
        Pen<LevelSetup>.STAR1 = 12;
    });
    Pen<LevelRun>.Current_Cus = 2;
    EndWithThoseWhoCame();
    const std::string words = LocalizationText::GetText("free-guests-come");
    const TopBar& bar = *TopBar::instance;
    // The first round takes the free help and the second looks at the same signs again. After it
    // seven are still lacking, and the words must not have turned into a warning.
    for (const bool isTaken : {false, true}) {
        EXPECT_EQ(Words((*bar.tillClosing)["txtTillClosing"])->Shown(), words);
        EXPECT_TRUE(bar.tillClosing->IsShown());
        EXPECT_FALSE((*bar.barLeaving)["Missed"].IsShown());
        if (isTaken) break;
        Object& offer = *level->verdict._CusBuy;
        ASSERT_TRUE(offer.IsShown());
        EXPECT_EQ(Words(offer["panelObject/txtQuestion"])->Shown(), LocalizationText::GetText("more-guests-free"));
        EXPECT_FALSE(offer["panelObject/btnBuy/Price"].IsShown()) << "a gem beside it would be a price";
        Tap(offer, "panelObject/btnBuy");
        Run(1);
        ASSERT_TRUE(LevelState::IsInPlay());
    }
}

TEST_F(EndingsTest, InfiniteHeartsAreNotLost) {
    // While the time of infinite hearts runs, a loss leaves the count at its full 5.
    TimerHeart::OnSetSeconds(60);
    Begin(6, OnTimedCoinLevel);
    level->verdict.Lose(LevelRun::NoEnoughGoal);
    EXPECT_EQ(GameConstan::GetHeart(), 5);
}

TEST_F(EndingsTest, MoreTimeIsBoughtByOneTapAndCostsMoreEachTime) {
    PlugInPretendServices();  // somebody sells gems
    Purse::Set(&ModelReward::whisk, 100);
    Begin(6, [] {
        OnTimedCoinLevel();
        Pen<LevelSetup>.Num_Class = 2;
    });
    // The prices are 20, then 50, then 90: from 100 gems 80 and then 30 are left. Each purchase is
    // tapped three times, so a second tap that counted would show here.
    for (const int gemsLeft : {80, 30}) {
        EndWith(80);
        ASSERT_TRUE(level->verdict._CusBuyTime->IsShown());
        EXPECT_EQ(Time::scale, 0);
        Run(1.5f);
        Tap(*level->verdict._CusBuyTime, "panelObject/btnBuy", 3);
        Run(0.5f);
        EXPECT_EQ(Gems(), gemsLeft);
        EXPECT_FALSE(level->verdict._CusBuyTime->IsShown());
        // A purchase brings about half a minute; one second may have passed already. Time and
        // touches must be as they were before the popup, or the kitchen would stay frozen or hear
        // only one finger.
        EXPECT_GE(GameSetting.TIME_LEVEL, 29);
        EXPECT_TRUE(LevelState::IsInPlay());
        EXPECT_EQ(Time::scale, 1);
        EXPECT_TRUE(Touches::multiTouch);
    }
    EndWith(80);
    Run(1.5f);
    Tap(*level->verdict._CusBuyTime, "panelObject/btnBuy");
    Run(0.5f);
    // The third help costs more than is left, so nothing is taken, the offer stays open and the
    // window for buying gems comes up.
    EXPECT_EQ(Gems(), 30) << "90 are asked for";
    EXPECT_TRUE(level->verdict._CusBuyTime->IsShown());
    EXPECT_TRUE(Stage::FindComponent<ConfirmPopupIAP>()) << "it leads to the store";
}

TEST_F(EndingsTest, OneTapBuysOneSecondChanceAndTheNextOfferIsDearer) {
    PlugInPretendServices();
    Purse::Set(&ModelReward::whisk, 60);
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kNoBurningInTime;
        Pen<LevelSetup>.STAR1 = 100;
        Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 90;
        Pen<LevelSetup>.Num_Class = 2;
    });
    level->verdict.BreakRule(LevelRun::NoBurn);
    ASSERT_TRUE(level->verdict.popupBuyError->IsShown());
    EXPECT_EQ(Time::scale, 0);
    Run(1.5f);
    Tap(*level->verdict.popupBuyError, "panelObject/btnBuy", 3);
    Run(0.5f);
    // From 60 gems one chance for 20 leaves 40, in spite of three taps. The next one costs 50 and
    // so cannot be paid.
    EXPECT_EQ(Gems(), 40);
    EXPECT_FALSE(level->verdict.popupBuyError->IsShown());
    EXPECT_EQ(Time::scale, 1);
    EXPECT_TRUE(LevelState::IsInPlay());

    level->verdict.BreakRule(LevelRun::NoBurn);
    Run(1.5f);
    Tap(*level->verdict.popupBuyError, "panelObject/btnBuy");
    Run(0.5f);
    EXPECT_TRUE(level->verdict.popupBuyError->IsShown()) << "the second costs 50, and waits for them";
    // The window that came up over the offer is closed first, as the offer itself is still waiting
    // beneath it.
    Tap((*SceneHandle::live->canvasParent)["NoInternet(Clone)"], "panelObject/btnOk");
    Run(0.5f);
    level->verdict.popupBuyError->Get<SecondChance>()->Quit();
    EXPECT_TRUE(RunUntil([&] { return level->verdict._gameLose->IsShown(); }, 4));
    EXPECT_EQ(Gems(), 40);
    EXPECT_EQ(GameConstan::GetHeart(), 4);
}

TEST_F(EndingsTest, AHelpForAHundredGemsOrMoreIsBoughtOnlyAfterAYes) {
    Purse::Set(&ModelReward::whisk, 500);
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kNoBurningInTime;
        Pen<LevelSetup>.STAR1 = 100;
        Pen<LevelSetup>.Num_Class = 2;
    });
    auto& help = *level->verdict.popupBuyError->Get<SecondChance>();
    // Sets the count of chances high, so that the next one costs 140, which is above the hundred
    // from which the game asks back.
    Pen<LevelRun>.need_more_second_chance = 3;
    level->verdict.BreakRule(LevelRun::NoBurn);
    Run(1.5f);
    // First no, then yes. The gems are checked before each answer, so the no must have kept all
    // 500 and the buying button must work a second time.
    for (const char* answer : {"panelObject/Buttons/btnNo", "panelObject/Buttons/btnYes"}) {
        Tap(help.object, "panelObject/btnBuy");
        Run(1);
        EXPECT_EQ(Gems(), 500);
        const auto* question = Stage::Scene().GetBelow<UIMessageBox>();
        ASSERT_TRUE(question);
        Tap(question->object, answer);
        Run(1);
    }
    EXPECT_EQ(Gems(), 360);
    EXPECT_TRUE(LevelState::IsInPlay());
}

TEST_F(EndingsTest, AReachedGoalOutlivesABrokenRuleAfterASecondChance) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kNoBurningInTime;
        Pen<LevelSetup>.STAR1 = 100;
    });
    // As if a second chance had been bought earlier. With that and the 100 coins, a broken rule
    // ends the evening as a win at once and offers nothing.
    Pen<LevelRun>.isBuyNM = true;
    Pen<LevelRun>.Current_Coins = 100;
    level->verdict.BreakRule(LevelRun::NoBurn);
    EXPECT_TRUE(level->verdict._gameWin->IsShown());
    EXPECT_FALSE(level->verdict.popupBuyError->IsShown());
}

TEST_F(EndingsTest, AFirstEveningCanBePausedAndBegunAnew) {
    Preferences::DeleteAll();
    Begin(1);
    Pen<LevelRun>.Current_Coins = 12;
    level->PauseGame();
    Run(1.5f);
    ASSERT_TRUE(level->popupPause->IsShown());
    EXPECT_EQ(Time::scale, 0);
    Tap(*level->popupPause, "panelObject/btnResume");
    Run(0.5f);
    EXPECT_FALSE(level->popupPause->IsShown());
    EXPECT_EQ(Time::scale, 1);
    EXPECT_TRUE(LevelState::IsInPlay());

    level->PauseGame();
    Run(0.2f);
    // Closes the popup without its button. Whichever way it goes, the time must run again.
    level->popupPause->Hide();
    EXPECT_EQ(Time::scale, 1) << "the level never stays frozen behind a hidden popup";

    level->PauseGame();
    Run(1.5f);
    const int hearts = GameConstan::GetHeart();
    // This reference turns empty when the level it points to is destroyed, which shows first that
    // the evening is still there behind the question and then that it has been replaced.
    const Ref<GameManage> before = level;
    Pen<LevelRun>.atWork[Booster::DoubleCoins] = true;
    Tap(*level->popupPause, "Side/btnReset");
    Run(1);
    EXPECT_TRUE(before) << "the evening is kept until the player gives it up";
    // The question is worded so that No gives the evening up and Yes stays; the same holds for the
    // other questions about leaving.
    Tap(Ref<Object>(Stage::Scene().GetBelow<UIMessageBox>()->object), "panelObject/Buttons/btnNo");
    Run(1);
    EXPECT_FALSE(before);
    ASSERT_TRUE(GameManage::instance);
    EXPECT_EQ(GameSetting.Current_Coins, 0);
    EXPECT_EQ(Time::scale, 1);
    // The booster was switched on just before the restart, to show that the new evening inherits
    // nothing from the old one. Beginning anew from level 1 costs no heart either.
    EXPECT_FALSE(GameSetting.atWork[Booster::DoubleCoins]);
    EXPECT_EQ(GameConstan::GetHeart(), hearts);
}

TEST_F(EndingsTest, WhoeverIsAskedInPlayWhetherToStartOverAndStaysIsBackInPlay) {
    Begin(6, OnTimedCoinLevel);
    // The button is shown by hand, as it appears in play only when an evening can no longer be
    // won. Its question stops the time by itself, without the pause popup beneath, so staying must
    // lead straight back into play.
    TopBar::instance->btnAnew->Show();
    Run(1);
    WholeGame::Tap(TopBar::instance->btnAnew->CanvasPosition());
    Run(1);
    const Ref<UIMessageBox> question = Stage::Scene().GetBelow<UIMessageBox>();
    ASSERT_TRUE(question);
    EXPECT_EQ(Time::scale, 0);
    Tap(question->object, "panelObject/Buttons/btnYes");
    Run(1);
    EXPECT_FALSE(question);
    EXPECT_TRUE(LevelState::IsInPlay()) << "no pause opens that nobody asked for";
}

TEST_F(EndingsTest, EffectsThatAreSwitchedOnAgainAreAsSoftAsBefore) {
    Loudness::storedSound = 0.25f;
    Begin(6);
    level->PauseGame();
    Run(1);
    // The button is tapped twice. Off stores 0, and on must bring back the quarter from before and
    // not full loudness.
    for (const float volume : {0.0f, 0.25f}) {
        Tap(level->popupPause, "panelObject/ButtonSound/btnSound");
        Run(0.5f);
        EXPECT_EQ(Loudness::storedSound.Get(), volume);
    }
}

TEST_F(EndingsTest, LeavingARunningLevelAsksFirstAndCostsOneHeart) {
    Begin(6, OnTimedCoinLevel);
    // Takes the whole way from play to the question and hands the question back. The heart on the
    // button must be there just when leaving costs one, so it is checked on each way.
    const auto leave = [&] {
        level->PauseGame();
        Run(1.5f);
        EXPECT_EQ((*level->popupPause)["Side/btnToMap/Heart"].IsShown(), !GameSetting.costsNoHeart);
        Tap(*level->popupPause, "Side/btnToMap");
        Run(1);
        EXPECT_EQ(Time::scale, 0);
        return Ref<Object>(level->canvasParent->Child("LostHeart(Clone)"));
    };
    Ref<Object> question = leave();
    ASSERT_TRUE(question);
    // Yes stays in the level: the question goes, the time runs and no heart is lost.
    Tap(question, "panelObject/Buttons/btnYes");
    Run(0.5f);
    EXPECT_FALSE(question);
    EXPECT_EQ(Time::scale, 1);
    EXPECT_EQ(GameConstan::GetHeart(), 5);

    const auto warning = [&] { return (*question)["panelObject/txtMessage"].Get<Text>()->Shown(); };
    // For this round leaving is free, so text and button must not speak of a heart. It is switched
    // back before the level is left for good.
    Pen<LevelRun>.costsNoHeart = true;
    question = leave();
    EXPECT_EQ(warning(), LocalizationText::GetText("leave-level-free"));
    Tap(question, "panelObject/Buttons/btnYes");
    Run(0.5f);
    Pen<LevelRun>.costsNoHeart = false;

    question = leave();
    EXPECT_EQ(warning(), LocalizationText::GetText("leave-level-text"));
    // Three taps on the answer that leaves, and still one heart: 5 become 4.
    Tap(question, "panelObject/Buttons/btnNo", 3);
    EXPECT_EQ(GameConstan::GetHeart(), 4);
    RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10);
    EXPECT_EQ(Scenes::Current(), GameSupportUI::kMapScene);
}

TEST_F(EndingsTest, WhoeverWantsToLeaveWithAReachedGoalIsToldThatTheStarComesAtClosing) {
    const std::string told = LocalizationText::GetText("star-at-closing");
    for (const char* way : {"Side/btnToMap", "Side/btnReset"})
        for (const int coins : {99, 100}) {
            Begin(6, OnTimedCoinLevel);
            Pen<LevelRun>.Current_Coins = coins;
            level->PauseGame();
            Run(1.5f);
            Tap(*level->popupPause, way);
            Run(1);
            const Ref<Object> toMap = level->canvasParent->Child("LostHeart(Clone)");
            // The way to the map asks with its own window and the restart with a common message
            // box, so whichever of them is open is read. With 99 coins neither may promise the
            // star.
            Object& question = toMap ? *toMap : Stage::Scene().GetBelow<UIMessageBox>()->object;
            EXPECT_EQ(question["panelObject/txtMessage"].Get<Text>()->Shown().starts_with(told), coins == 100);
            EXPECT_FALSE(GameSetting.IsDecided());
        }
}

TEST_F(EndingsTest, TheBackKeyPausesAndASecondPressDoesNothing) {
    Begin(6, OnTimedCoinLevel);
    Object& canvas = *Stage::Find("Canvas");
    const auto question = [&] { return canvas.Child("Panel/GamePause(Clone)"); };
    PressBack();
    ASSERT_TRUE(question());
    EXPECT_EQ(Time::scale, 0);
    // The question is open already. If this press opened another one, closing the first would
    // leave that behind.
    PressBack();
    question()->Child("Place/panelObject/btnNo")->Get<Button>()->Click();
    Run(0.5f);
    EXPECT_FALSE(question()) << "there was only one";
    EXPECT_EQ(Time::scale, 1);
    EXPECT_TRUE(LevelState::IsInPlay());

    level->PauseGame();
    PressBack();
    question()->Child("Place/panelObject/btnNo")->Get<Button>()->Click();
    Run(0.5f);
    // The question lay over a pause of the player's own. Closing it takes away only its own hold
    // on the time, not that of the popup below.
    EXPECT_EQ(Time::scale, 0) << "it was paused before, and stays so";
    EXPECT_TRUE(Pause::IsOn());

    ASSERT_TRUE(Scenes::Load(GameSupportUI::kMapScene));
    PressBack();
    EXPECT_FALSE(question()) << "the player leaves anyhow";
}

TEST_F(EndingsTest, OverALostEveningTheBackKeyAlwaysAsksWhetherToCloseTheGame) {
    // Gems decide whether the loss screen also sells the star. The back key must ask about closing
    // the game in both cases, and not set off for the map.
    for (const int gems : {0, 100}) {  // with them, the star is for sale
        Purse::Set(&ModelReward::whisk, gems);
        Begin(6, OnTimedCoinLevel);
        level->verdict.Lose(LevelRun::NoEnoughGoal);
        Run(3);
        ASSERT_EQ(GameLost::intance->btnSkip->object.IsShown(), gems > 0);
        PressBack();
        EXPECT_TRUE(DataManager::showPauseUI) << gems;
        EXPECT_FALSE(Scenes::IsLoading());
    }
}

TEST_F(EndingsTest, PlayGoesOnOnlyWhenTheLastOfTwoPopupsHasGone) {
    for (const bool lowerFirst : {true, false}) {
        Begin(6, OnTimedCoinLevel);
        level->PauseGame();
        PressBack();
        // The first entry closes the question of the back key, which lies on top, the second the
        // pause popup below it. The flag picks one as 0 or 1, so both orders are tried.
        const std::function<void()> close[] = {[&] { Stage::Find("Canvas/Panel/GamePause(Clone)")->Destroy(); },
                                               [&] { level->popupPause->Hide(); }};
        const int seconds = GameSetting.TIME_LEVEL;
        close[lowerFirst]();
        Run(3);
        // Three seconds after only one has gone, not a second of the evening may have passed;
        // after the other has gone too, the clock must run.
        EXPECT_EQ(GameSetting.TIME_LEVEL, seconds);
        EXPECT_TRUE(Pause::IsOn());
        close[!lowerFirst]();
        Run(3);
        EXPECT_LT(GameSetting.TIME_LEVEL, seconds);
        EXPECT_TRUE(LevelState::IsInPlay());
    }
}

TEST_F(EndingsTest, WhoeverCollectsStarsStaysInTheStreetAsLongAsItHasAny) {
    const struct {
        int won, other, onAllOthers, offered;
        const char* why;
    } cases[] = {{6, 9, 2, 9, "it lacks the same star, and the new level is in another street"},
                 {14, 3, 2, 3, "the same, from the street's end on"},
                 {6, 6, 2, 7, "third stars are left"},
                 {6, 6, 3, 6, "here, too"}};
    GameConstan::SetLevelOpen(17);
    GameConstan::SetlevelUnlock(40);
    for (const auto& one : cases) {
        SCOPED_TRACE(one.why);
        // Gives the won level and the other one a single star and all the rest the same number, up
        // to the level before the new one. Winning then lifts the first of them to two stars.
        for (int any = 1; any <= 16; ++any)
            LevelStars::Set(any, any == one.other || any == one.won ? 1 : one.onAllOthers);
        Begin(one.won, [] {
            OnTimedCoinLevel();
            Pen<LevelSetup>.Num_Class = 2;
        });
        EndWith(333);
        ASSERT_TRUE(RunUntil([] { return GameWin::intance && GameWin::intance->btnGreat->IsShown(); }, 15));
        Tap(GameWin::intance->object, "panelObject/btnGreat");
        // The level offered is read from what is remembered for the map, and is 0 if nothing was.
        // In the second row the search goes past the end of the street and on from its beginning,
        // from 14 to 3.
        EXPECT_EQ(GameSupportUI::comesFor->fromUgrade ? GameSupportUI::comesFor->levelScroll : 0, one.offered);
        RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10);
    }
    for (int any = 1; any <= 15; ++any) LevelStars::Set(any, 3);
    EXPECT_EQ(PlayersWay::After(6, 3), 17) << "nothing is left there";
    for (const int one : {17, 18, 19}) LevelStars::Set(one, 1);
    GameConstan::SetLevelOpen(20);
    EXPECT_EQ(PlayersWay::After(17, 2), 18) << "whoever goes back for second stars goes on with them";
    EXPECT_EQ(PlayersWay::After(19, 2), 20) << "then comes the new level";
}

// Each case has the level's stars and the highest open level before, and the same afterwards. A new star can be spent,
// too.
TEST_F(EndingsTest, ASkippedLevelOpensTheNextOneAndGivesItsStarOnce) {
    const struct {
        int stars, open, starsAfter, openAfter;
    } cases[] = {{0, 6, 1, 7}, {1, 6, 2, 7}, {2, 12, 3, 12}, {3, 12, 3, 12}};
    for (const auto& one : cases) {
        LevelStars::Set(6, one.stars);
        GameConstan::SetLevelOpen(one.open);
        // The stars to spend are compared with this number, since they add up over the rounds
        // while the level's own stars are set anew.
        const int toSpend = GameConstan::GetStar();
        Begin(6, [&one] {
            OnTimedCoinLevel();
            // Plays for the star after those already won. Whoever has all three plays for the
            // third again, and then the button that sells one must be gone.
            Pen<LevelSetup>.Num_Class = std::min(one.stars + 1, LevelStars::kMost);
        });
        Purse::Set(&ModelReward::whisk, GameSetting.gemSkipGame + 4);
        level->verdict.Lose(LevelRun::NoEnoughGoal);
        Run(2);
        const bool sellsAStar = one.stars < LevelStars::kMost;
        ASSERT_EQ((*level->verdict._gameLose)["panelObject/btnSkip"].IsShown(), sellsAStar);
        if (!sellsAStar) continue;
        Tap(*level->verdict._gameLose, "panelObject/btnSkip", 3);
        Run(0.2f);
        // Only the price itself may be taken. The four gems on top are too few for another star,
        // and must be left after three taps.
        EXPECT_EQ(Gems(), 4);
        EXPECT_EQ(LevelStars::Of(6), one.starsAfter);
        // The star in the purse must grow just as the level's own do: from 2 to 3 it is one more.
        // The highest open level moves only if this was it, so 12 stays 12.
        EXPECT_EQ(GameConstan::GetStar() - toSpend, one.starsAfter - one.stars);
        EXPECT_EQ(GameConstan::GetLevelOpen(), one.openAfter);
        RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10);
    }
}

TEST_F(EndingsTest, ALastLevelIsCelebratedOnce) {
    for (const bool isFirst : {true, false}) {
        Begin(15, [isFirst] {
            OnTimedCoinLevel();
            // The feast belongs to the first star of the street's last level. For the second star
            // the same purchase leads to the map without it.
            Pen<LevelSetup>.Num_Class = isFirst ? 1 : 2;
        });
        Purse::Set(&ModelReward::whisk, GameSetting.gemSkipGame);
        level->verdict.Lose(LevelRun::NoEnoughGoal);
        Run(2);
        Tap(*level->verdict._gameLose, "panelObject/btnSkip");
        Run(1.5f);
        const Ref<Object> praise = level->canvasParent->Child("Congratualation(Clone)");
        ASSERT_EQ(static_cast<bool>(praise), isFirst);
        if (isFirst) Tap(praise, "panelObject/btn_great");
        RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10);
        EXPECT_EQ(Scenes::Current(), GameSupportUI::kMapScene);
    }
}

TEST_F(EndingsTest, ARestaurantsFeastSaysWhatOpensTheNextOne) {
    const int last = Restaurants.front().lastLevel;
    // Each level of the restaurant gets its star first, so that the feast finds it finished and
    // speaks of what the next one takes.
    for (int any = 1; any <= last; ++any) LevelStars::Set(any, 1);
    Begin(last, OnTimedCoinLevel);
    ASSERT_TRUE(Congratualation::Open(*level->verdict._gameLose));
    const Text& praise = *(*level->canvasParent)["Congratualation(Clone)/panelObject/txtPraise"].Get<Text>();
    EXPECT_EQ(praise.Shown(), LocalizationText::Format("restaurant-next", 17, "Cake Shop"));
}
}  // namespace

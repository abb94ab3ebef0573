// A player without hearts on the map: how she gets one, and that her level goes on then.
#include "ads/RewardedVideos.h"
#include "boosters/BuyHeart.h"
#include "boosters/HeartAnimationControl.h"
#include "boosters/HeartGifts.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialMap.h"
#include "map/LevelScreen.h"
#include "store/ConfirmPopupIAP.h"
#include "store/ItemBoostShop.h"
#include "tests/map/World.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// Starts each test online with eight levels won; level 9 is the one that the tests then want to
// play. The helpers drive the real map, and Run gives popups and scene changes time to finish.
class HeartsTest : public World {
protected:
    HeartsTest() {
        GoOnline();
        HasWon(8);
    }
    // The service is static and would otherwise outlive the test that set it.
    ~HeartsTest() override { RewardedVideos::service = nullptr; }

    // The real map; the player taps a level, and has no heart.
    BuyHeart& TapWithoutHeart(int level, int gems = 0) {
        Purse::Set(&ModelReward::whisk, gems);
        Enter();
        // A full five are taken, and not before the map stands, so that the tap finds none left.
        Purse::Change({.hearts = -5}, Why::Makers);
        Level(level).ClickButton();
        Run(1);
        EXPECT_TRUE(TopBarMap::instance->buyHeart->IsShown());
        return *TopBarMap::instance->buyHeart->Get<BuyHeart>();
    }
    static void Enter() {
        // ASSERT returns from the function, which therefore must be void.
        ASSERT_TRUE(Scenes::Enter(2));
        Run(2);
    }
    // The refill costs less, so the player is asked.
    static void BuyOne(BuyHeart& shop, const char* answer = "btnYes") {
        shop.Buy1Heart();
        Run(1);
        TapOn(Find(answer));
        Run(1);
    }
    static bool IsLevelOpen(int level) {
        return MapController::instance->levelScreen->IsShown() && GameSetting.Num_Levels == level;
    }
};

// Answers within Show itself, so no time has to pass for a video. A test keeps its own pointer to
// change the two flags between shows, and shows counts how often a video was asked for.
class Cinema final : public RewardedVideos {
public:
    bool isReady = true;
    bool watchesAll = true;
    int shows = 0;

    bool IsReady() const override { return isReady; }
    void Show(Answer<bool> isWatched) override {
        ++shows;
        isWatched(watchesAll);
    }
};

TEST_F(HeartsTest, HeartsGrowBackBeforeThePlayersEyes) {
    Enter();
    // The counting down is done by this component, so the test adds one to the stage.
    Stage::Scene().AddChild("TimerHeart").Add<TimerHeart>();
    Run(0.1f);
    const TopBarMap& bar = *TopBarMap::instance;
    Purse::Change({.hearts = -2}, Why::Makers);
    Run(1.1f);
    EXPECT_EQ(HeartsShown(), 3);
    // A heart takes 30 minutes; one second has passed.
    EXPECT_EQ(bar.txtTimeHeart->Shown(), "29:59");
    // Skips the wait: the next heart is due in one second.
    TimerHeart::timeLeft = 1;
    Run(1.2f);
    EXPECT_EQ(HeartsShown(), 4);
    // One heart is still missing, so the clock must go on; at five it stops.
    EXPECT_TRUE(TimerHeart::isCoutingTimer());
    TimerHeart::timeLeft = 1;
    Run(1.2f);
    EXPECT_EQ(HeartsShown(), 5);
    EXPECT_FALSE(TimerHeart::isCoutingTimer());
}

TEST_F(HeartsTest, ABoughtHeartLeadsIntoTheLevel) {
    BuyHeart& shop = TapWithoutHeart(9, 149);
    // A no must cost nothing and leave the shop open; the yes that follows takes 50 of the 149
    // gems.
    BuyOne(shop, "btnNo");
    EXPECT_EQ(GameConstan::GetGem(), 149);
    EXPECT_TRUE(shop.object.IsShown());
    BuyOne(shop);
    EXPECT_EQ(GameConstan::GetGem(), 99);
    EXPECT_EQ(GameConstan::GetHeart(), 1);
    EXPECT_FALSE(shop.object.IsShown());
    EXPECT_TRUE(IsLevelOpen(9));
    // Opening the level must also have written the kitchen's times.
    for (const char* key : {"TimeBurger", "TimeHotdog"}) EXPECT_GT(Preferences::GetInt(key), 0) << key;
}

TEST_F(HeartsTest, OneHeartIsOfferedBesideTheRefillUnlessThatBringsTheSame) {
    const BuyHeart& shop = TapWithoutHeart(9);
    EXPECT_TRUE(shop.btnRefill->IsActive());
    EXPECT_TRUE(shop.btnBuy->IsActive());
    EXPECT_TRUE(shop.txtOneByOne->object.IsActive());
    // Five missing hearts at 50 each.
    EXPECT_EQ(shop.txtOneByOne->Shown(), "250") << "what all cost one by one";
    shop.object.Hide();
    Purse::Change({.hearts = 4}, Why::Makers);
    // Shown anew, the shop counts again: with 4 hearts one is missing, so a refill and a single
    // heart are the same.
    shop.object.Show();
    EXPECT_TRUE(shop.btnRefill->IsActive());
    EXPECT_FALSE(shop.btnBuy->IsActive());
    EXPECT_FALSE(shop.txtOneByOne->object.IsActive());
}

TEST_F(HeartsTest, WhereOnlyOneHeartIsForSaleThePlayerIsAskedAsWell) {
    ItemBoostShop::ownsHearts = true;
    const BuyHeart& shop = TapWithoutHeart(9, 60);
    // The refill button sells a single heart here: 60 gems stay after a no, and 10 are left after
    // a yes.
    for (const auto& [answer, gems] : {std::pair{"btnNo", 60}, {"btnYes", 10}}) {
        TapOn(shop.btnRefill.Get());
        Run(1);
        TapOn(Find(answer));
        Run(1);
        EXPECT_EQ(GameConstan::GetGem(), gems);
    }
    EXPECT_EQ(GameConstan::GetHeart(), 1);
    EXPECT_TRUE(IsLevelOpen(9));
}

TEST_F(HeartsTest, ALevelThatWasOpenedWithEndlessHeartsWantsOneOnceTheyHaveEnded) {
    Enter();
    Purse::Change({.hearts = -5}, Why::Makers);
    Purse::Give({.infiniteHeart = 60}, Why::Makers);
    Level(9).ClickButton();
    Run(1);
    ASSERT_TRUE(IsLevelOpen(9));
    // 61 outlasts the 60 of endless hearts, and the purse beneath holds none.
    WallClock::Advance(61);
    MapController::instance->levelScreen->Get<LevelScreen>()->Play();
    Run(1);
    EXPECT_TRUE(IsLevelOpen(9));
    EXPECT_TRUE(TopBarMap::instance->buyHeart->IsShown());
}

TEST_F(HeartsTest, WithoutGemsNothingIsGiven) {
    // One gem less than a heart costs.
    BuyHeart& shop = TapWithoutHeart(9, 49);
    shop.Buy1Heart();
    Run(1);
    EXPECT_EQ(GameConstan::GetGem(), 49);
    EXPECT_EQ(GameConstan::GetHeart(), 0);
    EXPECT_TRUE(Stage::FindComponent<ConfirmPopupIAP>());
    EXPECT_FALSE(shop.object.IsShown()) << "it would still mourn behind a store that has filled the hearts";
    EXPECT_FALSE(IsLevelOpen(9));
}

TEST_F(HeartsTest, WhoLostTheLastHeartCanStillTryAgain) {
    Purse::Set(&ModelReward::whisk, 50);
    Purse::Change({.hearts = -5}, Why::Makers);
    // No level is tapped here: ComeFor must be enough for the shop to know where to lead.
    ComeFor(9);
    Enter();
    BuyOne(*TopBarMap::instance->buyHeart->Get<BuyHeart>());
    EXPECT_TRUE(IsLevelOpen(9));
}

TEST_F(HeartsTest, WhatGrewBackMeanwhileCostsNothing) {
    for (void (BuyHeart::*buy)() : {&BuyHeart::Buy1Heart, &BuyHeart::Refill}) {
        BuyHeart& shop = TapWithoutHeart(9, 100);
        // The hearts return behind the open shop. 100 gems would pay for a heart, so an unchanged
        // purse shows that nothing was charged.
        Purse::Change({.hearts = 5}, Why::Makers);
        (shop.*buy)();
        Run(1);
        EXPECT_EQ(GameConstan::GetGem(), 100);
        EXPECT_TRUE(IsLevelOpen(9));
    }
}

TEST_F(HeartsTest, AVideoPaysOnceAndThenTheLevelGoesOn) {
    const auto cinema = std::make_shared<Cinema>();
    RewardedVideos::service = cinema;
    BuyHeart& shop = TapWithoutHeart(9);

    cinema->watchesAll = false;
    shop.watchAndPlay();
    Run(0.5f);
    EXPECT_EQ(GameConstan::GetHeart(), 0) << "it was closed before its end";

    cinema->watchesAll = true;
    shop.watchAndPlay();
    Run(1);
    EXPECT_EQ(GameConstan::GetHeart(), 2);
    EXPECT_FALSE(IsLevelOpen(9)) << "first the thanks";
    shop.RewardHeartPopUp->Get<RewardHeart>()->ClosedPopUp();
    Run(1);
    EXPECT_TRUE(IsLevelOpen(9));
    // Closing the thanks must not pay a second time.
    EXPECT_EQ(GameConstan::GetHeart(), 2);

    shop.object.Show();
    EXPECT_FALSE(shop.watchVideoForHeart->object.IsShown());
}

TEST_F(HeartsTest, TheSearchForAVideoEndsAndSaysSo) {
    const auto cinema = std::make_shared<Cinema>();
    cinema->isReady = false;
    RewardedVideos::service = cinema;
    BuyHeart& shop = TapWithoutHeart(9);
    shop.watchAndPlay();
    // Still searching after 2 seconds; by 6 the search has given up, without one show.
    Run(2);
    EXPECT_TRUE(shop.loadAdBlue->IsShown());
    Run(4);
    EXPECT_FALSE(shop.loadAdBlue->IsShown());
    EXPECT_TRUE(Stage::FindComponent<UIMessageBox>());
    EXPECT_EQ(cinema->shows, 0);
}

TEST_F(HeartsTest, TheFirstLostHeartIsExplainedBeforeTheLevelOpensAgain) {
    // Without this the lesson could count as known, and would not start.
    GameConstan::Forget(Feature::LostHeart);
    TimerHeart::Sub_1Heart();
    ComeFor(9);
    Enter();
    Run(3);
    ASSERT_TRUE(TutorialMap::isTutorialMap);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::LostHeart);
    EXPECT_FALSE(IsLevelOpen(9));
    TutorialMap::instance->FinishTutorial(Feature::LostHeart);
    Run(1);
    EXPECT_TRUE(IsLevelOpen(9));

    // Finished once, the lesson must not come back on the next visit.
    Enter();
    Run(3);
    EXPECT_FALSE(TutorialMap::isTutorialMap);
}
}  // namespace

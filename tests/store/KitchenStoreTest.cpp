// The store and the boosters as a kitchen meets them, without a network and with nobody who sells for money.
#include "boosters/BoostServeFast.h"
#include "core/screen/Lacks.h"
#include "core/wallet/GameData.h"
#include "core/wallet/Purse.h"
#include "level/GameLost.h"
#include "level/TopBar.h"
#include "scenes/PretendServices.h"
#include "store/ShopManager.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/popups/UIEffectHandle.h"

namespace {
// Opens the store over a running, paused or lost level and checks what it does to the purse, the
// boosters and the time scale. Press taps a button and lets the game run on, so the next line sees
// the result. InStore goes through ShopManager::intance, so a store has to be open before it is
// used. The destructor unplugs the services, which keeps a store plugged in by one test out of the
// next, even if an ASSERT ended it early.
class KitchenStoreTest : public InKitchen {
protected:
    KitchenStoreTest() { GameConstan::SetLevelOpen(20); }
    ~KitchenStoreTest() override { UnplugServices(); }

    static void Press(const Object& button) {
        // An ASSERT leaves only this function: the button stays untapped, but the calling test
        // goes on.
        ASSERT_TRUE(button.IsActive()) << button.name;
        Tap(button.CanvasPosition());
        Run(1.5f);
    }
    static Object& InStore(std::string_view path) { return (*ShopManager::intance->panelObject)[path]; }
};

TEST_F(KitchenStoreTest, ThePauseSellsBoostersAndHandsOutTheGiftWhileTimeStands) {
    Open(20);
    Purse::Set(&ModelReward::whisk, 30);
    Pen<Economy>.PriceBoostX3[Booster::Groceries] = 30;
    ShopManager::totalWinLevel = 2;
    level->PauseGame();
    Run(1);
    Object& pause = *level->popupPause;
    Press(pause["Side/btnBoostShop"]);
    ASSERT_TRUE(ShopManager::intance);
    Press(InStore("Page1/Item4/buttonBuy"));
    // Read from the booster's own label and not from the store: the purchase has to arrive there
    // while time stands still.
    EXPECT_EQ(BoostServeFast::instance->txtNumber->Shown(), "6");

    Press(InStore("Tab2"));
    Press(InStore("Page2/btnClaim"));
    const Ref<UIEffectHandle> chest = Stage::Scene().GetBelow<UIEffectHandle>();
    ASSERT_TRUE(chest);
    // The chest itself is tapped until its claim button is active. The Ref turns false once the
    // chest is gone, and the limit of six makes a chest that won't close fail the test instead of
    // hanging it.
    for (int taps = 0; taps < 6 && chest; ++taps)
        Press(chest->btnClaim->object.IsActive() ? chest->btnClaim->object : chest->object);
    EXPECT_FALSE(chest);

    Press(InStore("btnClose"));
    EXPECT_EQ(Time::scale, 0) << "the pause is still there";
    Press(pause["panelObject/btnResume"]);
    EXPECT_EQ(Time::scale, 1);
}

TEST_F(KitchenStoreTest, ThereIsOneStoreAndTheEveningWaitsForIt) {
    Open(20);
    OnShowShop(IAP_TAB::TAB_BOOST);
    const Ref<ShopManager> first = ShopManager::intance;
    OnShowShop(IAP_TAB::TAB_BOOST);
    Run(1);
    ASSERT_TRUE(first);
    EXPECT_EQ(ShopManager::intance.Get(), first.Get());
    EXPECT_EQ(Time::scale, 0);
    // One press has to be enough, although the store was asked for twice.
    Press(InStore("btnClose"));
    EXPECT_EQ(Time::scale, 1);
}

TEST_F(KitchenStoreTest, ALostLevelLeadsToTheShelfAndOffersNoStarThatNobodyCanPay) {
    Open(20);
    Purse::Set(&ModelReward::whisk, 0);
    level->verdict.Lose(LevelRun::NoEnoughGoal);
    Run(2);
    EXPECT_FALSE(GameLost::intance->btnSkip->object.IsShown());
    Press(*GameLost::intance->btnBoostShop);
    ASSERT_TRUE(ShopManager::intance);
    EXPECT_TRUE(InStore("Page1").IsShown());
    Press(InStore("btnClose"));
    EXPECT_FALSE(ShopManager::intance);
}

TEST_F(KitchenStoreTest, AWinFillsTheJarOnlyWhereSomebodySellsIt) {
    GameConstan::SetlevelUnlock(40);
    // The round without a store has to come first, because the services stay plugged in until the
    // test ends. It must also leave the jar at 0, or the second round would not end at exactly
    // 300.
    for (const bool isSold : {false, true}) {
        if (isSold) PlugInPretendServices();
        Open(20);
        Pen<LevelRun>.Current_Coins = 300;
        level->verdict.Win();
        Run(1);
        EXPECT_EQ(GameData::totalCoinPantry, isSold ? 300 : 0);
    }
}

TEST_F(KitchenStoreTest, AGameThatIsClosedInItsPauseTakesNoBooster) {
    Open(20);
    level->PauseGame();
    Run(1);
    Press((*level->popupPause)["panelObject/Boosters/Booster2"]);
    ASSERT_TRUE(GameSetting.useBoost[Booster::FastCooking]);
    Stage::Clear();
    // Choosing a booster in the pause only marks it; the stock is still whole when the level goes
    // away unplayed.
    EXPECT_EQ(GameConstan::GetBooster(Booster::FastCooking), 3);
}

TEST_F(KitchenStoreTest, WhoeverIsAboutToLeaveCanLookAtTheGemsAndPlayOn) {
    Open(20);
    level->PauseGame();
    Run(1.5f);
    Press((*level->popupPause)["Side/btnToMap"]);
    Object& question = (*level->canvasParent)["LostHeart(Clone)/panelObject"];
    Press(question["barGem/btnGem"]);
    ASSERT_TRUE(ShopManager::intance);
    Press(InStore("btnClose"));
    EXPECT_FALSE(ShopManager::intance);
    // The question is still open beneath the store, so time may not start before it is answered.
    EXPECT_EQ(Time::scale, 0);
    Press(question["Buttons/btnYes"]);
    EXPECT_EQ(Time::scale, 1);
}
}  // namespace

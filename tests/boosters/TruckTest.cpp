// The lollipop truck, and the two lessons that lead to it and to the store.
#include "boosters/CupcakeManage.h"
#include "core/screen/Lacks.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/Purse.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialIAP.h"
#include "lessons/TutorialMap.h"
#include "store/BoosterPacks.h"
#include "store/ShopManager.h"
#include "tests/lessons/Heard.h"
#include "tests/store/Shopping.h"

namespace {
const std::string kHurry = "PopupBuyLolipop(Clone)/panelObject/buttonBuy";

class TruckTest : public Shopping {
protected:
    static CupcakeManage& Truck() { return *CupcakeManage::intance; }
    static int Lollipops() { return GameConstan::GetBooster(Booster::Lollipop); }
    static void TapThere(const Object& part) {
        Tap(part.CanvasPosition());
        Run(1);
    }
    // The map's button brings the truck into view.
    static void TapAtTruck(const Object& part) {
        Tap("Right/btnCupcake");
        TapThere(part);
    }
    // Taps whichever button is showing: the clock while a batch is in the making, else the truck
    // itself. The same call therefore either collects a batch or opens the popup for hurrying it.
    static void TapTruck() { TapAtTruck(*(Truck().btnTime->IsShown() ? Truck().btnTime : Truck().btnCupcake)); }
};

TEST_F(TruckTest, ItWorksOnOverARestartAndNoClockMakesItWaitLonger) {
    Arrive();
    TapTruck();
    EXPECT_EQ(Reads("Right/btnCupcake/Label/txtNumberLolipop"), "2");
    WallClock::Advance(1800);
    Arrive();
    EXPECT_EQ(Truck().txtTime->Shown(), "02: 30: 00");
    // A clock set back by ten days must not add ten days to the wait, which goes up to the full
    // three hours at most.
    WallClock::Advance(-10 * 24 * 3600);
    Arrive();
    EXPECT_EQ(Truck().txtTime->Shown(), "03: 00: 00");
    WallClock::Advance(3 * 3600);
    Arrive();
    EXPECT_TRUE(Truck().btnCupcake->IsShown());
    EXPECT_EQ(Lollipops(), 2);
}

TEST_F(TruckTest, HurryingCostsByTheTimeLeftAndNothingOnceTheBatchIsReady) {
    Purse::Set(&ModelReward::whisk, 2);
    Arrive();
    TapTruck();
    // 8100 of the 10800 s are over, so 2700 s or a quarter of the wait is left to pay for.
    WallClock::Advance(8100);
    TapTruck();
    Run(1);
    EXPECT_EQ(Reads(kHurry + "/txtPrice"), "3") << "a quarter of the wait for two lollipops";
    Tap(kHurry);
    DeclineStore();
    Purse::Set(&ModelReward::whisk, 3);
    // Two taps with gems for one payment: the price of 3 is taken once and the batch is ready.
    Tap(kHurry, 2);
    EXPECT_EQ(Gems(), 0);
    EXPECT_TRUE(CupcakeManage::IsReady());

    Purse::Set(&ModelReward::whisk, 50);
    // The first tap collects the hurried batch and starts the next, the second opens the popup for
    // that one. The batch then gets ready while the popup is open, so its button must not charge
    // any of the 50 gems.
    TapTruck();
    TapTruck();
    WallClock::Advance(3 * 3600);
    Tap(kHurry);
    EXPECT_EQ(Gems(), 50);
}

TEST_F(TruckTest, AHurriedBatchIsCheaperThanItsLollipopsOnTheShelf) {
    Arrive();
    const int pack = BoosterPack::Price(Booster::Lollipop);
    for (int level = 1; level <= SupportCupcake::LV_UPGRADE_MAX; ++level) {
        PlayerProgress::truck = level;
        Truck().Collect(0);
        const int gems = CupcakeManage::gemPassCupcake();
        EXPECT_GT(gems, 0) << level;
        // Compares the price per lollipop, gems / reward against pack / kUnits, but multiplied
        // out, so that no integer division rounds the difference away.
        EXPECT_LT(gems * BoosterPack::kUnits, pack * SupportCupcake::Now().numberCupcakeReward) << level;
    }
}

TEST_F(TruckTest, ItGrowsOneLevelForOnePaymentAndStopsAtSeven) {
    PlayerProgress::truck = 6;
    Purse::Set(&ModelReward::whisk, 200);
    Arrive();
    TapTruck();
    TapAtTruck(*Truck().btnUpgrade);
    // Three taps on one popup, yet one payment of 50 gems and one level.
    Tap("PopupUpgradeLolipop(Clone)/panelObject/buttonBuy", 3);
    EXPECT_EQ(Gems(), 150);
    EXPECT_EQ(PlayerProgress::truck.Get(), 7);
    EXPECT_FALSE(Truck().btnUpgrade->IsShown());
    TapTruck();
    // 7 lollipops came from the batch collected at level 6 and 8 from the one after the upgrade,
    // which was ready without any waiting.
    EXPECT_EQ(Lollipops(), 7 + 8);
}

TEST_F(TruckTest, ItDeliversHoweverManyThereAre) {
    for (const int stock : {0, 24, 25, 276}) {
        Preferences::SetInt("NumberCupcake", stock);
        // Without this key a batch is ready on arrival, so each stock starts from the same state.
        Preferences::DeleteKey("TimeCountCupcake");
        Arrive();
        EXPECT_EQ(Reads("Right/btnCupcake/cupcakeNote/cupcakeNoteNumber"), "2") << stock;
        TapTruck();
        EXPECT_EQ(Lollipops(), stock + 2);
        EXPECT_FALSE(CupcakeManage::IsReady());
    }
}

TEST_F(TruckTest, ItsLessonCollectsTheFirstBatch) {
    GameConstan::Forget(Booster::Lollipop);
    Arrive();
    ASSERT_TRUE(TutorialMap::instance->SetStep(MapStep::Truck));
    // Each of the two steps ends with a tap at the truck. After the second the lesson is over and
    // the batch of 2 is in the stock.
    for (const int step : {6, 7}) {
        Run(2);
        EXPECT_EQ(TutorialMap::currentStep, step);
        TapThere(Truck().object);
    }
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    EXPECT_TRUE(GameConstan::Knows(Booster::Lollipop));
    EXPECT_EQ(Lollipops(), 2);
}

TEST_F(TruckTest, TheStoreAndTheCookTakeTurns) {
    Arrive();
    OnShowShop(IAP_TAB::TAB_GEM);
    Run(1);
    TutorialMap::instance->SetStep(MapStep::LostHeart);
    Run(1);
    const Object& bubble = TutorialMap::instance->object["Bubble"];
    // Whoever comes first keeps the screen. The cook's bubble stays hidden until the store is
    // closed, and once the bubble is up the store doesn't open at all.
    EXPECT_FALSE(bubble.IsActive());
    ShopManager::intance->Close();
    Run(1);
    EXPECT_TRUE(bubble.IsActive());
    OnShowShop(IAP_TAB::TAB_GEM);
    EXPECT_FALSE(ShopManager::intance);
}

TEST_F(TruckTest, TheStoresLessonLeadsToItsFirstGift) {
    WallClock::Set({2024, 5, 14, 12});  // no weekend feast comes first
    GameUtils::SetLevel(9, 1);
    HearMapLessons();
    GameConstan::Forget(TutorialIAP::kKey);
    ShopManager::totalWinLevel = 2;
    Pen<ThisDevice>.deleteTutorialMap = false;
    Arrive();
    Run(1);
    Tap("TutorialIAP(Clone)/Bubble/btnOk");
    EXPECT_TRUE(Seen("IAPScreen(Clone)/panelObject/Page2/btnClaim"));
    EXPECT_TRUE(GameConstan::Knows(TutorialIAP::kKey));
    EXPECT_FALSE(TutorialMap::isTutorialMap);
}
}  // namespace

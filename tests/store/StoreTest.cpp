// What the store sells for gems, and what it gives away.
#include "boosters/BuyBoostIap.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "numbers/DataManager.h"
#include "online/ChangeLogHelper.h"
#include "store/BoostShopControler.h"
#include "store/DailyRewardManager.h"
#include "store/ShopManager.h"
#include "store/UIPopupNotEnough.h"
#include "tests/store/Shopping.h"

namespace {
const std::string kStore = "IAPScreen(Clone)/panelObject/";
const std::string kPan = kStore + "Page1/Item3/";
const std::string kTill = kStore + "Page1/Item0/";

class StoreTest : public Shopping {
protected:
    static void OpenShelf(const char* onSale) {
        Preferences::SetString("ITEM_SALE_BOOST", onSale);
        Preferences::SetString("TIME_ROTATIONAL_SALE_IAP", (WallClock::Now() + 100).Text());
        Arrive();
        Tap("Left/btnShop");
    }
};

TEST_F(StoreTest, APackCostsTheExactBalanceAndOneGemShortLeadsToTheGems) {
    GameConstan::SetGem(24);
    OpenShelf("");
    Tap(kTill + "buttonBuy");
    EXPECT_EQ(Gems(), 24);
    EXPECT_EQ(GameConstan::GetNumberDoubleCoin(), 3);
    Tap("PopupConfirmIAP(Clone)/panelObject/btnYes");
    EXPECT_TRUE(Seen(kStore + "Page0/Note")) << "the same store, and it says that it sells no gems";
    EXPECT_FALSE(Seen(kStore + "Page0/Shelves"));

    GameConstan::SetGem(25);
    Tap(kStore + "Tab1");
    Tap(kTill + "buttonBuy");
    EXPECT_EQ(Gems(), 0);
    EXPECT_EQ(Reads(kTill + "Good/Stock/numberCurrent"), "6");
    EXPECT_EQ(ChangeLogHelper::Entries().back().delta, -25);
}

TEST_F(StoreTest, TheSaleTakesItsPercentOffOneBoosterAndMovesOnAfterSixHours) {
    GameConstan::SetGem(100);
    OpenShelf("Boost1");
    EXPECT_EQ(Reads(kPan + "buttonBuy/Cost/txtCost"), "13.5");
    EXPECT_EQ(Reads(kTill + "buttonBuy/Cost/txtCost"), "25");
    Tap(kPan + "buttonBuy");
    EXPECT_EQ(Gems(), 87);

    WallClock::Advance(101);
    Run(1);
    EXPECT_EQ(Reads(kPan + "buttonBuy/Cost/txtCost"), "15");
    Tap(kStore + "Page1/btnRotationalSale");
    const auto& shelf = BoostShopControler::instance->listItemBoostShop;
    EXPECT_EQ(std::ranges::count_if(shelf, [](const auto& item) { return item->imgSale->IsShown(); }), 1);
    EXPECT_EQ(Reads(kStore + "Page1/Sale/txtTimeSale"), "06:00:00");
}

TEST_F(StoreTest, NothingIsSoldThatIsLockedUnpricedOrFull) {
    GameConstan::SetGem(1000);
    Preferences::DeleteKey("TutorialLevel12");
    Preferences::DeleteKey("KEY_OPEN_ENDLESS");
    OpenShelf("");
    GameSetting.priceBoostDoubleCoinX3 = 0;
    Run(1);
    for (const char* item : {"Item0", "Item3", "Item6", "Item7"}) {
        Tap(kStore + "Page1/" + item + "/buttonBuy");
        if (InfoBoost::instance) Tap("InfoBoost(Clone)/panelObject/btnOK");
    }
    EXPECT_EQ(Gems(), 1000);
    EXPECT_EQ(GameConstan::GetNumberDoubleCoin(), 3);

    GameConstan::AddHeart(-3);
    Tap(kStore + "Page1/Item6/buttonBuy", 2);
    EXPECT_EQ(GameConstan::GetHeart(), 5);
    EXPECT_EQ(Gems(), 995);
}

TEST_F(StoreTest, TheDailyGiftWantsTwoWinsAndComesOnceADay) {
    ShopManager::totalWinLevel(1);
    EXPECT_FALSE(DailyRewardManager::HasDailyReward());
    ShopManager::totalWinLevel(2);
    Arrive();
    EXPECT_TRUE(Seen("Left/btnShop/imgGift"));
    Tap("Left/btnShop");
    int gifts = 0;
    const auto holdings = [] {
        return std::vector{GameConstan::GetCoin(),
                           Gems(),
                           GameConstan::GetNumberBoostStopTime(),
                           GameConstan::GetNumberCupcake(),
                           GameConstan::GetNumberBoostServeFast(),
                           GameConstan::GetNumberNotFire(),
                           GameConstan::GetNumberDoubleCoin(),
                           GameConstan::GetNumberFastCook()};
    };
    const std::vector<int> before = holdings();
    Tap(kStore + "Page2/btnClaim");
    for (std::size_t i = 0; i < before.size(); ++i) gifts += holdings()[i] > before[i];
    EXPECT_EQ(gifts, 1);
    EXPECT_EQ(ShopManager::totalWinLevel(), 0);

    ShopManager::totalWinLevel(2);
    EXPECT_FALSE(DailyRewardManager::HasDailyReward());
    WallClock::Advance(12 * 3600);
    EXPECT_TRUE(DailyRewardManager::HasDailyReward());
}

TEST_F(StoreTest, ARollOnAThresholdTakesItsGiftUnlessThePlayerHasNotMetIt) {
    Arrive();
    EXPECT_EQ(DailyRewardManager::GiftFor(40).reward.coin, 300);
    EXPECT_EQ(DailyRewardManager::GiftFor(41).reward.whisk, 3);
    EXPECT_EQ(DailyRewardManager::GiftFor(60).reward.boostIce, 1);
    GameConstan::SetLevelOpen(9);
    EXPECT_EQ(DailyRewardManager::GiftFor(60).reward.boostIce, 0);
    EXPECT_EQ(DailyRewardManager::GiftFor(60).reward.coin, 300);
}

TEST_F(StoreTest, TheGiftBoxGrantsWhatItShowsAndClosesOnlyOnceItIsOpen) {
    Arrive();
    DataManager::rewardDailyRewardIAP.coinPercent = 100;
    Template::Find("Prefab/DailyReward")->Copy(*Stage::Find("Canvas"));
    Run(1.5f);
    EXPECT_EQ(GameConstan::GetCoin(), 300);
    Tap("Left/btnShop");  // beside the box
    Tap("DailyReward(Clone)/iconLuckyBox");
    EXPECT_EQ(Reads("DailyReward(Clone)/iconReward/numberClaim"), "x300");
    Tap("DailyReward(Clone)/btnClaim", 2);
    EXPECT_FALSE(Seen("DailyReward(Clone)"));
    EXPECT_EQ(GameConstan::GetCoin(), 300);
}

TEST_F(StoreTest, AnEmptyTileSellsThreeOnce) {
    GameConstan::AddNumberNotFire(-3);
    GameConstan::SetGem(45);
    Arrive();
    GridMapControl::instance->ButtonOf(GridMapControl::instance->restaurant.firstLevel + 1)->AutoClickLevel();
    Run(1.5f);
    const std::string tile = "LevelScreen/panelObject/Boosters/Booster1";
    Tap(tile);
    Tap("BuyBoostIap(Clone)/panelObject/buttonBuy", 3);
    EXPECT_EQ(Gems(), 30);
    EXPECT_EQ(Reads(tile + "/Count/txtCount"), "3");
    EXPECT_FALSE(GameConstan.notFire) << "buying doesn't switch it on";
}

TEST_F(StoreTest, GemsMakeUpForCoinsOnceAndForTheLastAskerOnly) {
    Arrive();
    auto& offer = *Template::Find("Prefab/PopupNotEnough")->Copy(*Stage::Find("Canvas")).Get<UIPopupNotEnough>();
    std::string bought;
    offer.onSetEvent([&] { bought += "pan"; });
    offer.onSetEvent([&] { bought += "plate"; });
    Run(1);
    Tap("PopupNotEnough(Clone)/panelObject/btnConfirm", 2);
    EXPECT_EQ(bought, "plate");
}
}  // namespace

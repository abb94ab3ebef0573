// What is sold for money, with the pretend store behind it.
#include <map>
#include <set>

#include "ads/AdsController.h"
#include "boosters/CupcakeManage.h"
#include "core/screen/RewardShow.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "events/cabinet/MapAlerts.h"
#include "events/goals/AchievementControl.h"
#include "level/WonLevel.h"
#include "store/IAPControler.h"
#include "store/PantryJar.h"
#include "store/PretendStore.h"
#include "store/ShopManager.h"
#include "store/StarterPackControler.h"
#include "tests/store/Shopping.h"

namespace {
// Buys products through Purchases::service and follows the goods into purse, jar, boosters and the
// labels on the map. Some tests tap their way through the shop; others call Buy directly with an
// empty answer, which leaves a paid receipt that the game picks up at the next Arrive or
// CollectGoods. Arriving a second time thus plays the restart after a kill. Service, wall clock
// and jar are shared state, so tests that need their own values set them before the step that
// depends on them.
class PurchasesTest : public Shopping {
protected:
    PurchasesTest() { PlugInPretendServices(); }
};

TEST_F(PurchasesTest, WithoutAStoreNothingIsOfferedForMoney) {
    // Undoes what the constructor plugged in, and does so before the map is built.
    Purchases::service = nullptr;
    StarterPackControler::wasSeen.Forget();
    Arrive();
    for (const char* button : {"Left/btnPantryPack", "Left/btnStarterPack", "Left/btnMembership"})
        EXPECT_FALSE(Seen(button)) << button;
    EXPECT_FALSE(StarterPackControler::IsOffered());
}

TEST_F(PurchasesTest, WithoutAVerifiedNetworkTheStoreStaysShut) {
    for (const bool isUp : {false, true}) {
        // Two ways to be offline: no network at all, and a network that is up while the verifier
        // reports an error. The lambda copies isUp because it is kept beyond this line.
        InternetReachabilityVerifier::isNetworkUp = [isUp] { return isUp; };
        Arrive();
        if (isUp) Stage::Kept().GetBelow<InternetReachabilityVerifier>()->SetStatus(NetStatus::Error);
        Tap("TopBar/Gems/addGems");
        EXPECT_FALSE(ShopManager::intance);
        EXPECT_TRUE(Seen("NoInternet(Clone)"));
    }
}

TEST_F(PurchasesTest, GemsArriveOnceAndBringEndlessHearts) {
    Arrive();
    Tap("TopBar/Gems/addGems");
    Tap("IAPScreen(Clone)/panelObject/Page0/Shelves/Gems1/buttonBuy", 2);
    // The gems are in the purse while the show is still running; they don't wait for its end.
    EXPECT_EQ(Gems(), 180);
    EXPECT_TRUE(RewardShow::IsOn());
    Run(9);
    EXPECT_FALSE(RewardShow::IsOn());
    EXPECT_EQ(Reads("TopBar/Gems/txtGems"), "180");
    EXPECT_EQ(AchievementControl::GetScoreAchiment(AchievementType::ThingsBought), 1);
    Tap("IAPScreen(Clone)/panelObject/btnClose");
    EXPECT_TRUE(Seen("PopupInfiniteHeart(Clone)"));

    // The cast is unchecked and relies on the constructor having plugged in a PretendStore.
    static_cast<PretendStore&>(*Purchases::service).refuses = true;
    IAPControler::Order(StoreProduct::Of(StoreProduct::Gems));
    Run(1);
    EXPECT_EQ(Gems(), 180);
}

TEST_F(PurchasesTest, APurchaseOutlivesAKillAtAnyMomentAndIsGrantedOnce) {
    // Paid, and the game never heard of it.
    Purchases::service->Buy(StoreProduct::Of(StoreProduct::Bundle).id, [](bool) {});
    Arrive();
    EXPECT_EQ(Gems(), 250);
    EXPECT_EQ(GameConstan::GetBooster(Booster::NoBurning), 4);

    // Handed out, and the store never heard of it; the show is cut off as well.
    Preferences::SetInt("PRETEND_STORE_SETTLED", 0);
    // The store reports the same receipt again. The game has to know it: the gems stay at 250
    // instead of becoming 500, and this time the receipt gets settled.
    Arrive();
    EXPECT_EQ(Gems(), 250);
    EXPECT_TRUE(Purchases::service->Unsettled().empty());
    EXPECT_FALSE(RewardShow::IsOn());
}

TEST_F(PurchasesTest, TheStarterPackIsCheaperOnItsDaysAndRestoredWithoutItsGoods) {
    Arrive();
    Tap("Left/btnStarterPack");
    EXPECT_EQ(Reads("StarterPack(Clone)/panelObject/buttonBuy/txtPrice"), "$2.99");
    // The card stays open over the change of price, so it has to renew its label by itself.
    WallClock::Advance(3 * 24 * 3600);
    Run(1);
    EXPECT_EQ(Reads("StarterPack(Clone)/panelObject/buttonBuy/txtPrice"), "$4.99");
    Tap("StarterPack(Clone)/panelObject/buttonBuy");
    Run(12);
    EXPECT_EQ(GameConstan::GetCoin(), 10000);
    EXPECT_EQ(TimerHeart::SecondsEndless(), 24 * 3600);
    EXPECT_FALSE(Seen("StarterPack(Clone)"));
    EXPECT_FALSE(Seen("Left/btnStarterPack"));

    // Forgetting both marks plays a new device. Restoring has to bring them back from the store,
    // while the coins stay at 10000 instead of doubling.
    StarterPackControler::isBought.Forget();
    AdsController::sparesBuyer.Forget();
    IAPControler::Restore();
    EXPECT_FALSE(StarterPackControler::IsOffered());
    EXPECT_TRUE(AdsController::sparesBuyer) << "a buyer sees no advertisements on another device either";
    EXPECT_EQ(GameConstan::GetCoin(), 10000);
}

TEST_F(PurchasesTest, TheJarIsEmptiedByItsBuyerOrBySundayNight) {
    GameData::totalCoinPantry = 700;
    Arrive();
    EXPECT_EQ(PantryJar::textCount(), "3 days");
    Tap("Left/btnPantryPack");
    Tap("CoinIAP(Clone)/panelObject/buttonBuy");
    EXPECT_EQ(GameConstan::GetCoin(), 700);
    EXPECT_EQ(GameData::totalCoinPantry, 0);

    GameData::totalCoinPantry = 300;
    // A Sunday at 0:54:50 leaves 23:05:10 until midnight, and Run(1) takes one second off. With
    // less than a day to go the label counts down in hours.
    WallClock::Set({2024, 5, 19, 0, 54, 50});
    Run(1);
    EXPECT_EQ(PantryJar::textCount(), "23:05:09");
    // Now it is Monday, shortly before one o'clock. The next Sunday midnight is six days and some
    // 23 hours away, which the label rounds up to 7 days.
    WallClock::Advance(24 * 3600);
    Run(1.5f);
    EXPECT_EQ(GameData::totalCoinPantry, 0);
    EXPECT_EQ(PantryJar::textCount(), "7 days");
}

TEST_F(PurchasesTest, TheMapSaysWhatTheWinPutIntoTheJar) {
    Arrive();
    const auto winAndReturn = [](int jar) {
        GameData::totalCoinPantry = jar;
        Run(0.6f);  // until the map shows it
        Pen<LevelSetup>.Num_Levels = 20;
        // 200 coins and 50 per cent on top make 300; a bonus added twice would show +400.
        Pen<LevelRun>.Current_Coins = 200;
        Pen<LevelRun>.PercentTotalCoin = 50;
        WonLevel::Settle();
        Scenes::Enter(2);
        Run(0.3f);
        return Reads("Left/btnPantryPack/txtAdd");
    };
    EXPECT_EQ(winAndReturn(0), "+300") << "the bonus once";
    const int most = GameSetting.totalCoinPantryLevel2;
    // The label names what went in, not what was won: of the 300 only 50 still fit.
    EXPECT_EQ(winAndReturn(most - 50), "+50");
    EXPECT_EQ(winAndReturn(most), "hidden") << "it is full";
}

TEST_F(PurchasesTest, AJarThatIsPaidForKeepsItsCoinsOverSundayNight) {
    GameData::totalCoinPantry = 700;
    Arrive();
    Purchases::service->Buy("com.brennic.tavolin.coinspack1", [](bool) {});
    // A week always contains a Sunday night. The receipt is still open when it passes, and the
    // coins are paid out at the second Arrive.
    WallClock::Advance(7 * 24 * 3600);
    Run(1);
    Arrive();
    EXPECT_EQ(GameConstan::GetCoin(), 700);
    EXPECT_EQ(GameData::totalCoinPantry, 0);
}

TEST_F(PurchasesTest, AJarKeepsItsCoinsWhileItsBuyerIsPaying) {
    // Buy only stores the payment, and nothing is bought until the test calls pay(). Everything
    // else goes to a PretendStore, so receipts behave as usual. pay is empty before the first Buy
    // and must not be called then.
    struct SlowStore : Purchases {
        PretendStore books;
        std::function<void()> pay;
        void Buy(std::string_view product, Answer<bool> isBought) override {
            // The id is copied into a string, since the view may not outlive the call.
            pay = [this, id = std::string(product), isBought] { books.Buy(id, isBought); };
        }
        std::string PriceOf(std::string_view product) const override { return books.PriceOf(product); }
        std::vector<Receipt> Unsettled() const override { return books.Unsettled(); }
        void Settle(const Receipt& receipt) override { books.Settle(receipt); }
    };
    const auto store = std::make_shared<SlowStore>();
    Purchases::service = store;
    GameData::totalCoinPantry = 700;
    WallClock::Set({2024, 5, 19, 23, 59, 0});
    Arrive();
    Tap("Left/btnPantryPack");
    Tap("CoinIAP(Clone)/panelObject/buttonBuy");
    // Two minutes from 23:59 on Sunday lead to 0:01 on Monday with the order still open. Run(1)
    // gives the jar the chance to empty itself before the payment comes through.
    WallClock::Advance(120);
    Run(1);
    store->pay();
    EXPECT_TRUE(RunUntil([] { return Stage::FindComponent<MapAlerts>()->banner->object.IsActive(); }, 15))
        << "the first jar brings a trophy";
    EXPECT_EQ(GameConstan::GetCoin(), 700);
    EXPECT_EQ(GameData::totalCoinPantry, 0);
}

TEST_F(PurchasesTest, TheServicesOwnNamesBringTheirGoods) {
    Arrive();
    // The first pair gives the list its type, and the other braces follow it.
    for (const auto& [name, gems] : {std::pair{"gempack1", 30},
                                     {"gempack2x1", 180},
                                     {"gempack2x3", 540},
                                     {"gempack6x5", 22500},
                                     {"bundles2", 500}}) {
        // Emptied each time, so that every pack is measured alone.
        Purse::Set(&ModelReward::whisk, 0);
        Purchases::service->Buy(std::string("com.brennic.tavolin.").append(name), [](bool) {});
        IAPControler::CollectGoods();
        EXPECT_EQ(Gems(), gems) << name;
    }
}

TEST_F(PurchasesTest, ABundleCardSellsWhatItShowsOnEitherPage) {
    Arrive();
    Tap("Left/btnShop");
    Tap("IAPScreen(Clone)/panelObject/Tab3");
    const std::string window = "IAPScreen(Clone)/panelObject/Page3/Shelves/";
    Tap(window + "btnAfter");
    EXPECT_EQ(Reads(window + "Bundle3/txtAmount"), "2000");
    Tap(window + "Bundle3/buttonBuy");
    Run(12);
    EXPECT_EQ(Gems(), 2000);
    EXPECT_EQ(SupportEndless::GetTicketEndless(), 15);

    // The same four places show other bundles after turning the page. Back on the first page,
    // Bundle0 has to sell its own 250 gems: 2000 + 250 = 2250.
    Tap(window + "btnBefore");
    Tap(window + "Bundle0/buttonBuy");
    EXPECT_EQ(Gems(), 2250);
    Run(12);
    EXPECT_EQ(CupcakeManage::txtNumberCupcake->Shown(), "1") << "its lollipop is counted on the map";
}

TEST_F(PurchasesTest, AFullerHeapMeansMoreGemsOnEveryPage) {
    Arrive();
    Tap("Left/btnShop");
    std::map<int, std::string> heaps;  // by the number of gems
    const auto look = [&heaps](const std::string& card, int cards) {
        // Begins anew with each page: no two cards side by side may look alike, but different
        // pages may share a heap.
        std::set<std::string> seen;
        for (int i = 0; i < cards; ++i) {
            const std::string place = card + std::to_string(i);
            const std::string heap = Seen(place + "/Heap")->Get<Image>()->Shown()->name;
            EXPECT_TRUE(seen.insert(heap).second) << place << " looks like its neighbour";
            heaps[std::stoi(Reads(place + "/txtAmount"))] = heap;
        }
    };
    Tap("IAPScreen(Clone)/panelObject/Tab0");
    look("IAPScreen(Clone)/panelObject/Page0/Shelves/Gems", 6);
    Tap("IAPScreen(Clone)/panelObject/Tab3");
    const std::string window = "IAPScreen(Clone)/panelObject/Page3/Shelves/";
    look(window + "Bundle", 4);
    Tap(window + "btnAfter");
    look(window + "Bundle", 4);
    std::string smaller;
    // The map runs from few gems to many, and exchange hands out the previous name while storing
    // this one. Names are compared as text, so they have to sort by fullness: "heap10" would come
    // before "heap9".
    for (const auto& [gems, heap] : heaps) EXPECT_LE(std::exchange(smaller, heap), heap) << gems;
}

TEST_F(PurchasesTest, AMemberGetsOneGiftADay) {
    Arrive();
    Tap("Left/btnMembership");
    Tap("VipIAP(Clone)/panelObject/buttonBuy");
    Tap("VipPlans(Clone)/panelObject/Plan1/buttonBuy");
    EXPECT_EQ(Reads("BuyIAPVip(Clone)/panelObject/buttonBuy/txtPrice"), "$49.99");
    Tap("BuyIAPVip(Clone)/panelObject/btnClose");
    // The same button sells the plan and, once it is bought, hands out the daily gift.
    const char* button = "VipPlans(Clone)/panelObject/Plan0/buttonBuy";
    Tap(button);
    EXPECT_EQ(Gems(), 0) << "reading the terms buys nothing";
    Tap("BuyIAPVip(Clone)/panelObject/buttonBuy", 2);
    Run(10);
    Tap("VipPlans(Clone)/panelObject/btnClose");
    Tap("Left/btnMembership");
    // The hours add up from row to row. 23 hours after the first gift there is nothing, one hour
    // later the second. Turning the clock back 30 hours brings none. After a year forward and a
    // year back, 25 hours are enough for the next, so a clock that was once ahead doesn't lock a
    // member out for a year.
    for (const auto& [hours, gems] :
         {std::pair{0, 30}, {23, 30}, {1, 60}, {0, 60}, {-30, 60}, {365 * 24, 90}, {-365 * 24, 90}, {25, 120}}) {
        WallClock::Advance(hours * 3600);
        Tap(button);
        Run(10);
        EXPECT_EQ(Gems(), gems) << hours;
    }
    // One ticket came with each of the four gifts, 120 gems at 30 apiece.
    EXPECT_EQ(SupportEndless::GetTicketEndless(), 4);
}
}  // namespace

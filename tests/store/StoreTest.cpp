// What the store sells for gems, and what it gives away.
#include "core/wallet/Purse.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "numbers/Presents.h"
#include "online/ChangeLogHelper.h"
#include "scenes/PretendServices.h"
#include "store/BoostShopControler.h"
#include "store/BoosterPacks.h"
#include "store/DailyRewardManager.h"
#include "store/ShopManager.h"
#include "store/UIPopupNotEnough.h"
#include "tests/store/Shopping.h"
#include "ui/bar/TopBarMap.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIEffectHandle.h"

namespace {
// These paths start below the canvas, where Seen looks them up. The number of an item is its place
// on the shelf and not the number in its booster's name: Boost1 in the sale's preference is
// NoBurning, which stands at Item3.
const std::string kStore = "IAPScreen(Clone)/panelObject/";
const std::string kPan = kStore + "Page1/Item3/";
const std::string kTill = kStore + "Page1/Item0/";
// Hearts and tickets are counted from the number of boosters, so a new booster moves both paths
// along by itself. kStore must stay above them, as constants in one file are built from top to
// bottom.
const std::string kHearts = fmt::format("{}Page1/Item{}/", kStore, std::size(Boosters));  // behind all boosters
const std::string kTickets = fmt::format("{}Page1/Item{}/", kStore, std::size(Boosters) + 1);

class StoreTest : public Shopping {
protected:
    // The game's own prices change when it is balanced.
    static void Arrive() {
        // Each arrival sets both prices again, so a test that wants another price has to write it
        // after Arrive. The gem balances expected below are worked out from these 15 and 25.
        Shopping::Arrive();
        Pen<Economy>.PriceBoostX3[Booster::NoBurning] = 15;
        Pen<Economy>.PriceBoostX3[Booster::DoubleCoins] = 25;
    }
    // For the next hundred seconds this booster is cheaper. None: nothing is.
    static void PutOnSale(const char* booster) {
        // A sale is two preferences, the booster's name and the moment it ends. Tests end it by
        // moving the clock 101 seconds, one more than it lasts.
        Preferences::SetString("ITEM_SALE_BOOST", booster);
        Preferences::SetString("TIME_ROTATIONAL_SALE_IAP", (WallClock::Now() + 100).Text());
    }
    static void OpenShelf(const char* onSale) {
        // The sale is written before the arrival, so the map and the store find it running when
        // they are set up. Unless a daily gift is waiting, the tap on btnShop lands on Page1,
        // whose items the tests tap straight away.
        PutOnSale(onSale);
        Arrive();
        Tap("Left/btnShop");
    }
    static void OpenALevel() {
        // This needs Arrive first, because it goes through the map's instance. It takes the
        // restaurant's second level, and the time run afterwards lets the level's screen come up
        // before its tiles are tapped.
        GridMapControl::instance->ButtonOf(GridMapControl::instance->restaurant.firstLevel + 1)->AutoClickLevel();
        Run(1.5f);
    }
};

TEST_F(StoreTest, APackCostsTheExactBalanceAndOneGemShortLeadsToTheGems) {
    // One gem short of 25, the tap must take nothing and leave the booster at the 3 the player
    // starts with. Only the yes in the popup then leads to the page about gems.
    Purse::Set(&ModelReward::whisk, 24);
    OpenShelf("");
    Tap(kTill + "buttonBuy");
    EXPECT_EQ(Gems(), 24);
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), 3);
    Tap("PopupConfirmIAP(Clone)/panelObject/btnYes");
    EXPECT_TRUE(Seen(kStore + "Page0/Note")) << "the same store, and it says that it sells no gems";
    EXPECT_FALSE(Seen(kStore + "Page0/Shelves"));

    // With exactly 25 the purchase goes through and leaves 0, so the balance may equal the price.
    // The stock goes from 3 to 6, as a pack holds three, and the log's last entry has to show the
    // same 25 as a loss.
    Purse::Set(&ModelReward::whisk, 25);
    Tap(kStore + "Tab1");
    Tap(kTill + "buttonBuy");
    EXPECT_EQ(Gems(), 0);
    EXPECT_EQ(Reads(kTill + "Good/Stock/numberCurrent"), "6");
    EXPECT_EQ(ChangeLogHelper::Entries().back().delta, -25);
}

TEST_F(StoreTest, LollipopsAreSoldBeforeTheFirstOneIsUsed) {
    Purse::Set(&ModelReward::whisk, 1000);
    // The lollipop's practice counts as not yet done. That must not lock the item, which would
    // bring up InfoBoost instead of a sale. Arrive doesn't fix this price, so the test asks only
    // that some gems are gone.
    GameConstan::Forget(About(Booster::Lollipop).practice);
    OpenShelf("");
    Tap(kStore + "Page1/Item1/buttonBuy");
    EXPECT_FALSE(InfoBoost::instance);
    EXPECT_LT(Gems(), 1000);
}

TEST_F(StoreTest, WhereGemsComeFromIsOneTapAway) {
    const std::string ways = kStore + "Page0/Note/Way";
    OpenShelf("");
    Tap(kStore + "Tab0");
    Tap(ways + "2");
    EXPECT_TRUE(Seen(kStore + "Page2/txtGift"));
    for (const auto& [way, page] : {std::pair{"0", "dailyTask"}, {"1", "achivement"}}) {
        Tap(kStore + "Tab0");
        // Tap looks the path up once and sends both taps to the same point. The first one closes
        // the store and opens the goals, so the second meets whatever is there by then and must
        // not disturb it.
        Tap(ways + way, 2);
        EXPECT_FALSE(ShopManager::intance);
        EXPECT_TRUE(Seen(std::string("Goals(Clone)/panelObject/") + page));
        Tap("Goals(Clone)/panelObject/btnClose");
        Tap("Left/btnShop");
    }
}

TEST_F(StoreTest, WhoeverAsksForCoinsHearsOfCoins) {
    OpenShelf("");
    Tap(kStore + "btnClose");
    // The button beside the coins opens the same page as the one beside the gems, but with another
    // note and without the way that brings no coins.
    Tap("TopBar/Coins/addCoins");
    EXPECT_EQ(Reads(kStore + "Page0/Note/txtNote"), LocalizationText::GetText("coins-are-earned"));
    EXPECT_FALSE(Seen(kStore + "Page0/Note/Way1")) << "trophies bring none";
    Tap(kStore + "Page0/Note/Way3");
    EXPECT_FALSE(ShopManager::intance);
    EXPECT_TRUE(Seen("DailyHappiness(Clone)"));

    // Arriving again clears the stage, so the second question is put to a new store and nothing
    // can be left over from the first.
    Arrive();
    Tap("TopBar/Gems/addGems");
    EXPECT_EQ(Reads(kStore + "Page0/Note/txtNote"), LocalizationText::GetText("nothing-sold"));
}

TEST_F(StoreTest, WithoutPicturesItStillExplainsAndSells) {
    // The pictures are closed before the map and the store are built, so both have to be set up
    // without them. The explanation is closed before buying, since a finger can't reach a button
    // that is covered.
    Pictures::Close();
    Purse::Set(&ModelReward::whisk, 25);
    OpenShelf("");
    Tap(kTill + "Good");
    EXPECT_TRUE(InfoBoost::instance);
    Tap("InfoBoost(Clone)/panelObject/btnOK");
    Tap(kTill + "buttonBuy");
    EXPECT_EQ(Gems(), 0);
}

TEST_F(StoreTest, TheSaleTakesItsPercentOffOneBoosterAndMovesOnAfterSixHours) {
    Purse::Set(&ModelReward::whisk, 100);
    OpenShelf("Boost1");
    // NoBurning costs 13 instead of 15, while the till keeps its 25. Two quick taps take 13 from
    // 100 and leave 87; a second sale would leave 74.
    EXPECT_EQ(Reads(kPan + "buttonBuy/Cost/txtCost"), "13");
    EXPECT_EQ(Reads(kTill + "buttonBuy/Cost/txtCost"), "25");
    EXPECT_EQ(BoosterPack::Price(Booster::NoBurning), 13) << "also on a level's screen";
    Tap(kPan + "buttonBuy", 2);
    EXPECT_EQ(Gems(), 87) << "some hands always tap twice";

    // One second after the end BoosterPack::Price gives 15 at once, as it goes by the clock. The
    // label on the shelf needs a moment of running time to follow.
    WallClock::Advance(101);
    EXPECT_EQ(BoosterPack::Price(Booster::NoBurning), 15);
    Run(1);
    EXPECT_EQ(Reads(kPan + "buttonBuy/Cost/txtCost"), "15");
    Tap(kStore + "Page1/btnRotationalSale");
    const auto& shelf = BoostShopControler::instance->listItemBoostShop;
    EXPECT_EQ(std::ranges::count_if(shelf, [](const auto& item) { return item->imgSale->IsShown(); }), 1);
    EXPECT_EQ(Reads(kStore + "Page1/Sale/txtTimeSale"), "06:00:00");
    // Every round goes one second past the six hours and asks for the next sale, which must name
    // another booster than the last. Eight rounds make it hard for a pick that can repeat to pass
    // by luck.
    for (int sale = 0; sale < 8; ++sale) {
        const std::string last = Preferences::GetString("ITEM_SALE_BOOST");
        WallClock::Advance(6 * 3600 + 1);
        ShopManager::intance->OnClickRotationScaleBtn();
        EXPECT_NE(Preferences::GetString("ITEM_SALE_BOOST"), last);
    }
}

TEST_F(StoreTest, NothingIsSoldThatIsLockedUnpricedOrFull) {
    Purse::Set(&ModelReward::whisk, 1000);
    // Each of the four items has its own reason to refuse: the pan is locked, the till has a price
    // of 0, the hearts are full and the tickets wait for the night shift. The price is set after
    // OpenShelf, because Arrive would write 25 over it.
    GameConstan::Forget(Booster::NoBurning);
    GameConstan::Forget(Feature::NightShift);
    OpenShelf("");
    Pen<Economy>.PriceBoostX3[Booster::DoubleCoins] = 0;
    Run(1);
    for (const std::string& item : {kTill, kPan, kHearts, kTickets}) {
        Tap(item + "buttonBuy");
        // A refusal may bring up an explanation. It has to go before the next item is tapped, or
        // it would block the finger.
        if (InfoBoost::instance) Tap("InfoBoost(Clone)/panelObject/btnOK");
    }
    EXPECT_EQ(Gems(), 1000);
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), 3);

    Purse::Change({.hearts = -3}, Why::Makers);
    Purse::Give({.infiniteHeart = 60}, Why::Makers);
    Tap(kHearts + "buttonBuy");
    Tap("InfoBoost(Clone)/panelObject/btnOK");
    EXPECT_EQ(Gems(), 1000) << "nobody needs hearts while they are endless";
    // Once the endless time is over, the first tap fills the hearts from 2 to 5 for 5 gems. The
    // second finds them full and takes nothing, so 995 are left.
    TimerHeart::OnSetSeconds(0);
    Tap(kHearts + "buttonBuy", 2);
    EXPECT_EQ(GameConstan::GetHeart(), 5);
    EXPECT_EQ(Gems(), 995);
}

TEST_F(StoreTest, TheDailyGiftWantsTwoWinsAndComesOnceADay) {
    ShopManager::totalWinLevel = 1;
    EXPECT_FALSE(DailyRewardManager::HasDailyReward());
    ShopManager::totalWinLevel = 2;
    // The wins are set before the arrival, so the map's button shows the gift. With a gift
    // waiting, the store opens on Page2, and btnClaim can be tapped without changing the tab.
    Arrive();
    EXPECT_TRUE(Seen("Left/btnShop/imgGift"));
    Tap("Left/btnShop");
    int gifts = 0;
    // Which gift comes is left open, so all that it could raise is compared before and after.
    // Exactly one of the eight amounts may grow.
    const auto holdings = [] {
        return std::vector{GameConstan::GetCoin(),
                           Gems(),
                           GameConstan::GetBooster(Booster::HappyHour),
                           GameConstan::GetBooster(Booster::Lollipop),
                           GameConstan::GetBooster(Booster::Groceries),
                           GameConstan::GetBooster(Booster::NoBurning),
                           GameConstan::GetBooster(Booster::DoubleCoins),
                           GameConstan::GetBooster(Booster::FastCooking)};
    };
    const std::vector<int> before = holdings();
    Tap(kStore + "Page2/btnClaim");
    for (std::size_t i = 0; i < before.size(); ++i) gifts += holdings()[i] > before[i];
    EXPECT_EQ(gifts, 1);
    EXPECT_EQ(ShopManager::totalWinLevel, 0);

    const auto winTwice = [] {
        for (int win = 0; win < 2; ++win) DailyRewardManager::CountWin();
    };
    // Two more wins on the day of the claim bring nothing, and neither do they help after the
    // twelve hours that lead into the next day. Only two wins on the new day do.
    winTwice();
    EXPECT_FALSE(DailyRewardManager::HasDailyReward());
    WallClock::Advance(12 * 3600);
    EXPECT_FALSE(DailyRewardManager::HasDailyReward());
    winTwice();
    Run(5);
    EXPECT_TRUE(DailyRewardManager::HasDailyReward()) << "the player has won after midnight, and comes to the map";
    WallClock::Advance(24 * 3600);
    Run(5);
    EXPECT_FALSE(DailyRewardManager::HasDailyReward()) << "a new day begins with no wins";
}

TEST_F(StoreTest, EachGiftComesAsOftenAsItsChanceSaysUnlessThePlayerHasNotMetIt) {
    Arrive();
    // The number picks the gift by the chances added up: 39 still brings coins, 40 already gems,
    // and 50 a happy hour. A booster the player hasn't met is replaced by the coins of the first
    // gift.
    EXPECT_EQ(DailyRewardManager::GiftFor(39).coin, Presents::Coins(150));
    EXPECT_EQ(DailyRewardManager::GiftFor(40).whisk, 3);
    EXPECT_EQ(DailyRewardManager::GiftFor(50).boosters[Booster::HappyHour], 1);
    GameConstan::SetLevelOpen(9);
    GameConstan::Forget(Booster::HappyHour);
    EXPECT_EQ(DailyRewardManager::GiftFor(50).boosters[Booster::HappyHour], 0);
    EXPECT_EQ(DailyRewardManager::GiftFor(50).coin, Presents::Coins(150));
}

TEST_F(StoreTest, AnEmptyTileSellsThreeOnce) {
    Purse::Change({.boosters = {{Booster::NoBurning, -3}}}, Why::Makers);
    Purse::Set(&ModelReward::whisk, 45);
    Arrive();
    OpenALevel();
    const std::string tile = "LevelScreen/panelObject/Boosters/Booster1";
    Tap(tile);
    // 45 gems would pay for three packs at 15, so the 30 that are left show that three taps bought
    // only one.
    Tap("BuyBoostIap(Clone)/panelObject/buttonBuy", 3);
    EXPECT_EQ(Gems(), 30);
    EXPECT_EQ(Reads(tile + "/Count/txtCount"), "3");
    EXPECT_FALSE(GameSetting.useBoost[Booster::NoBurning]) << "buying doesn't switch it on";
    EXPECT_EQ(LevelScreen::instance->panelObject->alpha, 1) << "it made way for the offer, and is back";
}

TEST_F(StoreTest, AnOfferTakesWhatItShowsAlsoWhenTheSaleEndsMeanwhile) {
    Purse::Change({.boosters = {{Booster::NoBurning, -3}}}, Why::Makers);
    Purse::Set(&ModelReward::whisk, 45);
    PutOnSale("Boost1");
    Arrive();
    OpenALevel();
    Tap("LevelScreen/panelObject/Boosters/Booster1");
    EXPECT_EQ(Reads("BuyBoostIap(Clone)/panelObject/buttonBuy/txtPrice"), "13");
    // The sale ends while the offer is open. It must still take the 13 it shows and not the 15 of
    // that moment, which leaves 32.
    WallClock::Advance(101);
    Tap("BuyBoostIap(Clone)/panelObject/buttonBuy");
    EXPECT_EQ(Gems(), 45 - 13);
}

TEST_F(StoreTest, TheLevelScreenLeadsToTheShelfAndCountsWhatComesFromThere) {
    Purse::Set(&ModelReward::whisk, 15);
    ShopManager::totalWinLevel = 2;
    ItemBoostShop::ownsHearts = true;
    PutOnSale("");
    Arrive();
    // The gifts are replaced after the arrival by a single one that covers all the chances, so
    // whatever is drawn brings two of NoBurning.
    Pen<Economy>.rewardDailyRewardIAP = {{.boosters = {{Booster::NoBurning, 2}}}, {}};
    Pen<Economy>.rewardDailyRewardIAP.upTo.boosters[Booster::NoBurning] = 100;
    OpenALevel();
    const char* count = "LevelScreen/panelObject/Boosters/Booster1/Count/txtCount";
    // This button leads to the shelf even though a gift is waiting, so the gift needs a tap on
    // Tab2 later. The level's screen stays below the store, and its count goes from 3 to 6 with
    // the pack and to 8 with the gift.
    Tap("LevelScreen/Side/btnBoostShop");
    EXPECT_FALSE(Seen(kHearts + "buttonBuy")) << "hearts are the player's for good";
    Purse::Change({.hearts = -2}, Why::Makers);
    EXPECT_EQ(Reads(kHearts + "Label/numberHeart"), "3") << "their number follows";
    Tap(kPan + "buttonBuy");
    EXPECT_EQ(Reads(count), "6");

    Tap(kStore + "Tab2");
    Tap(kStore + "Page2/btnClaim");
    const Ref<UIEffectHandle> chest = Stage::Scene().GetBelow<UIEffectHandle>();
    // The finger taps the chest until its claim button shows, and then that button. The reference
    // turns empty when the chest is gone, which ends the loop; the limit of eight keeps a chest
    // that stays from holding up the test.
    for (int taps = 0; taps < 8 && chest; ++taps) {
        const Vec2 at = (chest->btnClaim->object.IsActive() ? chest->btnClaim->object : chest->object).CanvasPosition();
        Tap(at);
        Run(1.5f);
    }
    EXPECT_EQ(Reads(count), "8");
}

TEST_F(StoreTest, GemsMakeUpForCoinsOnceAndForTheLastAskerOnly) {
    Arrive();
    auto& offer = *Template::Find("Prefab/PopupNotEnough")->Copy(*Stage::Find("Canvas")).Get<UIPopupNotEnough>();
    std::string bought;
    offer.onSetEvent([&] { bought += "pan"; });
    // The second callback takes the place of the first, or the word would be "panplate". The
    // second tap must not call it again, or it would be "plateplate".
    offer.onSetEvent([&] { bought += "plate"; });
    Run(1);
    Tap("PopupNotEnough(Clone)/panelObject/btnConfirm", 2);
    EXPECT_EQ(bought, "plate");
}

TEST_F(StoreTest, WhoCanGetNoGemsReadsHowManyCoinsAreStillToEarn) {
    Arrive();
    Purse::Set(&ModelReward::coin, 1641);
    Purse::Set(&ModelReward::whisk, 5);
    const std::string panel = "PopupNotEnough(Clone)/panelObject/";
    auto& offer = *Template::Find("Prefab/PopupNotEnough")->Copy(*Stage::Find("Canvas")).Get<UIPopupNotEnough>();
    bool isAsked = false;
    offer.onSetEvent([&isAsked] { isAsked = true; });
    // 4300 coins are asked and 1641 are there, so 2659 are missing. They would cost 107 gems, but
    // the player has 5 and no service sells more, so the offer names no gems and its button only
    // closes it.
    offer.onSetData(4300, 107);
    EXPECT_EQ(Reads(panel + "Sum/txtCoin"), "2659");
    EXPECT_FALSE(Seen(panel + "Sum/Gems"));
    Run(1);
    Tap(panel + "btnConfirm", 1);
    EXPECT_FALSE(isAsked || Seen(panel + "btnConfirm"));

    // The same offer is filled and shown again once a service is there. Now the price in gems
    // appears, although the player still has only 5.
    PlugInPretendServices();
    offer.onSetData(4300, 107);
    offer.object.Show();
    EXPECT_EQ(Reads(panel + "Sum/Gems/txtGem"), "107") << "somebody sells them";
}
}  // namespace

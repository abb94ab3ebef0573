// Presents and offers that no screen of this build has a place for.
#include "core/screen/DataManager.h"
#include "core/wallet/Purse.h"
#include "numbers/Presents.h"
#include "reserve/BuyBoost.h"
#include "reserve/CoinFlights.h"
#include "reserve/ExtraHelp.h"
#include "reserve/HeartPresents.h"
#include "reserve/RewardRateControl.h"
#include "tests/store/Shopping.h"
#include "ui/bar/TopBarMap.h"

namespace {
using SparePresentsTest = Shopping;

TEST_F(SparePresentsTest, TheOffersAtAFixedPriceCloseOnAnyAnswer) {
    const struct {
        std::string popup;
        Booster booster;
        // Booster stock and gems before the tap, then both after it. In the first row 5 gems buy 3
        // boosters; in the second the one in stock stops the purchase although the gems would do;
        // in the third 4 gems are too few. The shop's own offer does sell to a player who has one:
        // 1 + 3 = 4 boosters for 20 - 9 = 11 gems. The last row leaves everything as it was.
        int stock, gems, stockThen, gemsThen;
    } cases[] = {{"BuyBoost", Booster::NoBurning, 0, 5, 3, 0},
                 {"BuyBoost", Booster::NoBurning, 1, 5, 1, 5},
                 {"BuyBoost", Booster::NoBurning, 0, 4, 0, 4},
                 {"BuyBoostShop", Booster::FastCooking, 1, 20, 4, 11},
                 {"BuyBoostShop", Booster::HappyHour, 1, 9, 1, 9}};
    for (const auto& one : cases) {
        SCOPED_TRACE(&one - cases);
        Arrive();
        Preferences::SetInt(About(one.booster).stock, one.stock);
        Purse::Set(&ModelReward::whisk, one.gems);
        // The copy stays hidden until its booster and cost are set, so that it sees them when it
        // is shown.
        auto& offer = *Template::Find("Prefab/" + one.popup)->CopyHidden(*Stage::Find("Canvas")).Get<BuyBoostShop>();
        offer.booster = one.booster;
        // A price that the prefab brings along is kept; 9 stands in where it has none.
        if (offer.cost == 0) offer.cost = 9;
        offer.object.Show();
        Run(1);
        Tap(offer.object.name + "/panelObject/buttonBuy", 2);
        EXPECT_EQ(GameConstan::GetBooster(one.booster), one.stockThen);
        EXPECT_EQ(Gems(), one.gemsThen);
        EXPECT_FALSE(offer.object.IsShown());
        // The popup that leads to buying gems appears when the purse is short of the price, and
        // not when the purchase fails for another reason.
        EXPECT_EQ(static_cast<bool>(Stage::FindComponent<ConfirmPopupIAP>()), one.gems < offer.cost);
    }
}

TEST_F(SparePresentsTest, TheStoreCanTellOfMoreTimeAndMoreGuests) {
    // Each text is recognised by the number it must mention, a figure in one and a word in the
    // other, so the rest of the wording may change.
    for (const auto& [show, number] :
         {std::pair(&ExtraHelp::ShowInfoOnTime, "30"), {&ExtraHelp::ShowInfoOnGuests, "three"}}) {
        Arrive();
        show();
        Run(1);
        ASSERT_TRUE(Seen("InfoBoost(Clone)"));
        EXPECT_NE(Reads("InfoBoost(Clone)/panelObject/txtContent").find(number), std::string::npos);
    }
}

TEST_F(SparePresentsTest, PresentsOfHeartsAreGivenOnce) {
    Arrive();
    // The hearts are used up first, as a full row would hide a present. The first popup then
    // brings them from 0 to 1, the second adds 3 and makes 4.
    Purse::Change({.hearts = -5}, Why::Makers);
    Object& canvas = *Stage::Find("Canvas");
    Template::Find("Prefab/Map/UIRewardHeart")->Copy(canvas);
    Run(1);
    Tap("UIRewardHeart(Clone)/panelObject/btnOK", 2);
    EXPECT_EQ(GameConstan::GetHeart(), 1);
    PopupHeartFree::AddHeartFree();
    Run(3);
    Tap("PopupHeartFree(Clone)/panelObject/btnOK", 2);
    EXPECT_EQ(GameConstan::GetHeart(), 4);
}

TEST_F(SparePresentsTest, ATopUpFillsTheJarAndNeverTakesAway) {
    // The popup tops up a stock of 24 to 25. In the second round 6 more arrive while it is open,
    // making 30, and a tap that simply set the stock to 25 would take 5 away. NumberCupcake is the
    // key under which the lollipops are stored.
    for (const auto& [meanwhile, stock] : {std::pair{0, 25}, {6, 30}}) {
        Preferences::SetInt("NumberCupcake", 24);
        Arrive();
        SceneHandle::Open("Prefab/Map/PopupWarningLolipop");
        Run(1);
        Purse::Change({.boosters = {{Booster::Lollipop, meanwhile}}}, Why::Makers);
        Tap("PopupWarningLolipop(Clone)/panelObject/btnGet");
        EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), stock);
    }
}

TEST_F(SparePresentsTest, ThanksForARatingArePaidOnce) {
    Arrive();
    // The present is measured against what the player had on arrival, so the test doesn't depend
    // on the coins a new player starts with.
    const int before = GameConstan::GetCoin();
    RewardRateControl::showRewardDelay();
    Run(1);
    Tap("RewardRate(Clone)/panelObject/btnOK", 2);
    EXPECT_EQ(GameConstan::GetCoin(), before + RewardRateControl::kCoins);
}

TEST_F(SparePresentsTest, SingleCoinsAndGemsFlyToTheirPurses) {
    Arrive();
    Object& canvas = *Stage::Find("Canvas");
    const TopBarMap& bar = *TopBarMap::instance;
    Object& coin = canvas.AddChild().Add<ClaimEffect>().object;
    Object& gem = canvas.AddChild().Add<ClaimGemEffect>().object;
    auto& arc = canvas.AddChild().AddChild().Add<UIEffectCoin>();
    // The parent is moved aside, so the coin's own position is relative to a point away from the
    // purse and its swing can be read from its local x.
    arc.object.Parent()->position.x = 600;
    arc._target = bar.imgCoin;
    int arrivals = 0;
    arc.scaleTopbar = [&arrivals] { ++arrivals; };
    // Fliers and purses have different parents, so their local positions can't be compared. Both
    // are measured on the canvas, and less than one unit apart counts as arrived.
    const auto isAt = [](const Object& flier, const Object& purse) {
        const Vec2 off = flier.CanvasPosition() - purse.CanvasPosition();
        return std::hypot(off.x, off.y) < 1;
    };

    Run(1.3f);
    EXPECT_TRUE(isAt(coin, *bar.imgCoin));
    EXPECT_TRUE(isAt(gem, *bar.imgGem));
    // The purse's icon swells when the gem lands; a second later it must be back at its normal
    // size.
    EXPECT_GT(bar.imgGem->scale.x, 1.2f);
    EXPECT_LT(arc.object.position.x, 0) << "it swings out towards its target";
    Run(1);
    EXPECT_TRUE(isAt(arc.object, *bar.imgCoin));
    // The callback fires once for the flight, not in each frame the coin spends at its target.
    EXPECT_EQ(arrivals, 1);
    EXPECT_FLOAT_EQ(bar.imgGem->scale.x, 1);
}

TEST_F(SparePresentsTest, TheGiftBoxGrantsWhatItShowsAndClosesOnlyOnceItIsOpen) {
    Arrive();
    Pen<Economy>.rewardDailyRewardIAP.upTo.coin = 100;
    Template::Find("Prefab/DailyReward")->Copy(*Stage::Find("Canvas"));
    Run(1.5f);
    // The coins are in the purse before the box is even tapped. The box then shows the same
    // amount, and the last check makes sure that claiming it doesn't pay a second time.
    EXPECT_EQ(GameConstan::GetCoin(), Presents::Coins(150));
    Tap("Left/btnShop");  // beside the box
    Tap("DailyReward(Clone)/iconLuckyBox");
    EXPECT_EQ(Reads("DailyReward(Clone)/iconReward/numberClaim"), "x" + std::to_string(Presents::Coins(150)));
    Tap("DailyReward(Clone)/btnClaim", 2);
    EXPECT_FALSE(Seen("DailyReward(Clone)"));
    EXPECT_EQ(GameConstan::GetCoin(), Presents::Coins(150));
}
}  // namespace

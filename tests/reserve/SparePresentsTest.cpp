// Presents and offers that no screen of this build has a place for.
#include "reserve/BuyBoost.h"
#include "reserve/HeartPresents.h"
#include "reserve/RewardRateControl.h"
#include "tests/store/Shopping.h"

namespace {
using SparePresentsTest = Shopping;

// With 5 gems and no stock, the first row buys three boosters for 5, so that template brings its
// own price. In the shop popup 20 gems become 11 and a stock of 1 becomes 4. Rows two and five
// have gems enough and still change neither number.
TEST_F(SparePresentsTest, TheOffersAtAFixedPriceCloseOnAnyAnswer) {
    const struct {
        std::string popup;
        Booster booster;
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
        GameConstan::SetGem(one.gems);
        // The copy stays hidden until its booster and price are set, so that Show already finds
        // both.
        auto& offer = *Template::Find("Prefab/" + one.popup)->CopyHidden(*Stage::Find("Canvas")).Get<BuyBoostShop>();
        offer.booster = one.booster;
        if (offer.cost == 0) offer.cost = 9;
        offer.object.Show();
        Run(1);
        Tap(offer.object.name + "/panelObject/buttonBuy", 2);
        EXPECT_EQ(GameConstan::GetBooster(one.booster), one.stockThen);
        EXPECT_EQ(Gems(), one.gemsThen);
        EXPECT_FALSE(offer.object.IsShown());
        // ConfirmPopupIAP is expected in row three alone, where 4 gems face a price of 5; 9 gems
        // against a price of 9 suffice.
        EXPECT_EQ(static_cast<bool>(ConfirmPopupIAP::instance), one.gems < offer.cost);
    }
}

TEST_F(SparePresentsTest, PresentsOfHeartsAreGivenOnce) {
    Arrive();
    // This has to leave no heart at all: the first present then brings the count to 1, and the
    // three hearts of the second to 4.
    GameConstan::AddHeart(-5);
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

TEST_F(SparePresentsTest, ThanksForARatingArePaidOnce) {
    Arrive();
    const int before = GameConstan::GetCoin();
    RewardRateControl::showRewardDelay();
    Run(1);
    Tap("RewardRate(Clone)/panelObject/btnOK", 2);
    EXPECT_EQ(GameConstan::GetCoin(), before + RewardRateControl::kCoins);
}
}  // namespace

// The Lucky Plate: what it shows is what it pays, once, and its spins come in their order.
#include <map>

#include "ads/RewardedVideos.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "engine/touch/Button.h"
#include "events/wheel/WheelDay.h"
#include "events/wheel/WheelScene.h"
#include "events/wheel/WheelSlots.h"
#include "numbers/WheelReader.h"
#include "store/ConfirmPopupIAP.h"
#include "tests/map/World.h"

namespace {
constexpr double kDay = 24 * 60 * 60;

// A cinema whose films are always watched to the end: Show answers at once. It has none to show
// until a test sets isReady.
struct Cinema final : RewardedVideos {
    bool isReady = false;
    bool IsReady() const override { return isReady; }
    void Show(Answer<bool> isWatched) override { isWatched(true); }
};

class WheelTest : public World {
protected:
    WheelTest() { HasWon(4); }
    // The service is static, so a test's cinema has to go with the test.
    ~WheelTest() override { RewardedVideos::service.reset(); }

    static WheelScene& Panel() { return *WheelScene::instance; }
    static void Open() {
        Panel().OpenWheel();
        Run(0.5f);
    }
    static void Close() {
        Panel().CloseWheel();
        Run(0.6f);
    }
    // Waits long enough for a spin that nobody stops. A failed ASSERT leaves only this helper, not
    // the test that called it.
    static void Finish() {
        Run(18.5f);
        ASSERT_TRUE(Panel().congratsPopUp->IsActive());
        Panel().Claim();
        Run(1.1f);
    }
    // The booster is a template argument so that each stock is a plain function without parameters
    // and fits the table of prizes.
    template <Booster booster>
    static int Stock() {
        return GameConstan::GetBooster(booster);
    }
    // From now on only this one can be won.
    static void Rig(std::string_view row) {
        // Weights are matched to slots by position, so they are written in the order of
        // kWheelSlots.
        std::ranges::transform(kWheelSlots, Panel().spinWheel->percent.begin(),
                               [row](const WheelSlot& slot) { return slot.row == row ? 1 : 0; });
        // Draws again, as the angle drawn before still belongs to the old weights.
        Panel().spinWheel->SetAngle();
    }
};

TEST_F(WheelTest, TheSliceBelowTheForkIsWhatWasDrawnAndWhatIsPaid) {
    const auto tickets = [] { return SupportEndless::GetTicketEndless(); };
    const struct {
        const char* row;
        const char* icon;
        int (*stock)();
    } prizes[] = {
        {"Coins", "ticket", tickets},
        {"Gems", "gem", GameConstan::GetGem},
        {"TryAgain", "coin", GameConstan::GetCoin},
        {"Teflon", "no-burn", Stock<Booster::NoBurning>},
        {"EcoBooster", "double-coins", Stock<Booster::DoubleCoins>},
        {"InstantCook", "fast-cooking", Stock<Booster::FastCooking>},
        {"Heart", "ticket", tickets},
        {"Get1Gem", "gem", GameConstan::GetGem},
    };
    Arrive();
    Open();
    for (const auto& prize : prizes) {
        SCOPED_TRACE(prize.row);
        // The amount comes from the game's own numbers, so the test stays right when a prize is
        // changed.
        const int amount = WheelReader::OnGetRewardItem(prize.row);
        const int before = prize.stock();
        Rig(prize.row);
        Panel().spinWheel->FreeSpinAds();
        Finish();
        // Finish has already claimed once. This second claim must add nothing, or the stock would
        // be before + 2 * amount.
        Panel().Claim();
        EXPECT_GT(amount, 0);
        EXPECT_EQ(prize.stock(), before + amount);

        Object& slice = Panel().spinWheel->object[std::ranges::find(kWheelSlots, prize.row, &WheelSlot::row)->name];
        EXPECT_NEAR(slice.CanvasPosition().x, Panel().spinWheel->Fork->CanvasPosition().x, 6);
        // The slice opposite has the same x as the fork, so the height is needed to tell top from
        // bottom.
        EXPECT_GT(slice.CanvasPosition().y, Panel().spinWheel->object.CanvasPosition().y);
        EXPECT_EQ(slice.GetBelow<Image>()->Shown()->name, std::string("interface/icons/") + prize.icon);
    }
}

TEST_F(WheelTest, ABoosterThatIsWonEarlyIsNamedAndSaysWhenItOpens) {
    Arrive();
    Open();
    Rig("Teflon");
    Panel().spinWheel->FreeSpinAds();
    Run(18.5f);
    Object& prize = *Panel().congratsPopUp->Prize;
    EXPECT_EQ(prize["txtName"].Get<Text>()->Shown(), "Wonder Pan");
    EXPECT_EQ(prize["txtOpens"].Get<Text>()->Shown(), "Saved for level 12!");
    Panel().Claim();

    // Level 12 is the one the booster was saved for, so the same prize now shows its name without
    // the promise.
    HasWon(12);
    Panel().spinWheel->FreeSpinAds();
    Run(18.5f);
    EXPECT_TRUE(prize["txtName"].IsShown());
    EXPECT_FALSE(prize["txtOpens"].IsShown());
}

TEST_F(WheelTest, ATapStopsItSoonAtWhatWasDrawn) {
    Arrive();
    Open();
    Rig("Gems");
    Panel().spinWheel->Spin();
    Run(1.5f);
    // Ends after 1.5 + 4.2 seconds instead of the 18.5 a whole spin is given elsewhere, and still
    // at the gems drawn before it.
    TapOn(&Panel().spinWheel->object, 4.2f);
    ASSERT_TRUE(Panel().congratsPopUp->IsActive());
    EXPECT_EQ(Panel().congratsPopUp->Icon->Shown()->name, "interface/icons/gem");
}

TEST_F(WheelTest, SlotsAreDrawnByTheirWeights) {
    Arrive();
    // Zero and negative weights are never drawn and don't lower the sum, which is 1 + 3 = 4. Of
    // 4000 draws a quarter, 1000, should fall to the first slot and 3000 to the third.
    Panel().spinWheel->percent = {1, 0, 3, -5};
    std::map<float, int> drawn;
    for (int i = 0; i < 4000; ++i) {
        Panel().spinWheel->SetAngle();
        // Takes off three full turns of 360 degrees, which leaves the slot's own angle.
        ++drawn[Panel().spinWheel->customAngle - 1080];
    }
    // Has to come before the lines below, since asking a map for a missing key adds it.
    EXPECT_EQ(drawn.size(), 2U);
    EXPECT_NEAR(drawn[280], 1000, 100);
    EXPECT_NEAR(drawn[80], 3000, 100);
}

TEST_F(WheelTest, EndingTheGameInASpinNeitherLosesNorRepeatsIt) {
    Arrive();
    Open();
    Rig("TryAgain");
    // Worked out before the spin, as the prize may be paid at any time after it.
    const int coins = GameConstan::GetCoin() + WheelReader::OnGetRewardItem("TryAgain");
    Panel().spinWheel->Spin();
    Run(3);
    Panel().CloseWheel();
    Run(1);
    EXPECT_TRUE(Panel().IsActive()) << "not before the prize is taken";
    // The first start must find the prize of the interrupted spin paid, the second must not pay it
    // again. The free spin stays used in both.
    for (int start = 0; start < 2; ++start) {
        Arrive();
        EXPECT_EQ(GameConstan::GetCoin(), coins);
        EXPECT_FALSE(WheelDay::IsDue());
    }
}

TEST_F(WheelTest, FiveSpinsForGemsFollowTheFreeOneAndThenItRestsForADay) {
    Arrive();
    Open();
    Panel().spinWheel->Spin();
    Finish();
    for (const int price : {5, 10, 15, 20, 25}) {
        ASSERT_TRUE(Panel().Price->IsActive());
        EXPECT_EQ(Panel().txtSpin->Shown(), std::to_string(price));
        // One gem too few must offer a purchase and leave the plate still. With exactly the price
        // it spins and the purse is empty.
        Purse::Set(&ModelReward::whisk, price - 1);
        EXPECT_EQ(Panel().txtMore->Shown(), "Free tomorrow!");
        Panel().SpinMore();
        EXPECT_FALSE(Panel().spinWheel->IsBusy());
        ASSERT_TRUE(Stage::FindComponent<ConfirmPopupIAP>()) << "gems are missing, not a network";
        Stage::FindComponent<ConfirmPopupIAP>()->Close();
        Purse::Set(&ModelReward::whisk, price);
        EXPECT_EQ(Panel().txtMore->Shown(), "Once more?");
        Panel().SpinMore();
        EXPECT_EQ(GameConstan::GetGem(), 0);
        Finish();
    }
    // After the fifth paid spin even a full purse buys no more.
    Purse::Set(&ModelReward::whisk, 500);
    Panel().SpinMore();
    EXPECT_EQ(GameConstan::GetGem(), 500);
    EXPECT_TRUE(Panel().Rests->IsActive());
    EXPECT_EQ(Panel().txtRests->Shown(), "That’s all for today!");
    Close();

    WallClock::Advance(kDay - 1);
    Open();
    EXPECT_EQ(Panel().txtRests->Shown(), "Free later today!");
    Close();
    EXPECT_FALSE(WheelDay::IsDue());
    // The deadline now lies a month ahead of the clock. FollowClock has to bring it back to within
    // a day, or the free spin below wouldn't come.
    WallClock::Advance(-30 * kDay);
    Deadline::FollowClock();  // as the game does in the next frame
    EXPECT_FALSE(WheelDay::IsDue());
    WallClock::Advance(kDay + 1);  // a clock that was set back costs one day, not thirty
    Open();
    EXPECT_TRUE(Panel().spinButton->IsActive());
    // The order of extra spins starts over with the new day.
    EXPECT_FALSE(SpinWheel::nextSpin.IsThere());
}

TEST_F(WheelTest, LookingForAVideoEndsAndOneThatIsFoundSpins) {
    // Kept here as well as in the service, so that the test can make a film ready later.
    const auto cinema = std::make_shared<Cinema>();
    RewardedVideos::service = cinema;
    GoOnline();
    Arrive();
    Open();
    Panel().spinWheel->Spin();
    Finish();
    ASSERT_TRUE(Panel().Video->IsActive());
    Panel().SpinMore();
    EXPECT_TRUE(Panel().loadingAds->IsActive());
    Run(7);
    EXPECT_FALSE(Panel().loadingAds->IsActive());
    // A search that found nothing uses up no turn: the video is still next.
    EXPECT_EQ(SpinWheel::nextSpin.Get(), 1);

    cinema->isReady = true;
    Panel().SpinMore();
    Finish();
    // The video comes between the free spin and those for gems, so 5 is now the price.
    EXPECT_EQ(Panel().txtSpin->Shown(), "5");
}
}  // namespace

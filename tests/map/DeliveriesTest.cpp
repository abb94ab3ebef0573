// Kitchens that come once the game runs.
#include "core/streets/Streets.h"
#include "endless/EndlessMapControl.h"
#include "endless/PopupGoalEndless.h"
#include "map/LoadingAssetBundle.h"
#include "online/DownloadAsset.h"
#include "tests/map/World.h"
#include "tests/online/PretendLine.h"
#include "ui/popups/LoadingAnimation.h"

namespace {
// Two kitchens are left to the pretended line, while the player has won 15 levels and looks at the
// Cake Shop. Each test decides when a kitchen arrives, breaks off or comes damaged.
class DeliveriesTest : public World {
protected:
    DeliveriesTest() {
        line.kitchens = {GameSupport::CAKE_SHOP, GameSupport::MEXICAN};
        // The lambda reads isUp at every call, so a test cuts or restores the network just by
        // changing the field. The fields are declared further down but are initialised before this
        // body runs.
        InternetReachabilityVerifier::isNetworkUp = [this] { return isUp; };
        BeginAnew();
        HasWon(15, 3);
        LooksAt(GameSupport::CAKE_SHOP);
    }
    ~DeliveriesTest() override { Downloads::service = nullptr; }

    // As at the program's start, whatever was going on when it ended.
    void BeginAnew() {
        // The stage goes first, so that no object of the last run lives on beside the new network
        // objects. The list of requests is emptied too, and later checks see only what was asked
        // since.
        Stage::Clear();
        line.asked.clear();
        Object& network = Stage::Kept().AddChild("Network");
        network.Add<InternetReachabilityVerifier>();
        network.Add<SkeletonIRVExample>();
    }
    static LoadingAssetBundle* Popup() { return Stage::FindComponent<LoadingAssetBundle>(); }
    static Object* Road() { return Stage::Find("Canvas/Switcher/Delivery"); }

    PretendLine& line = PretendLine::PlugIn();
    bool isUp = true;
};

TEST_F(DeliveriesTest, ALevelWaitsForItsKitchenAndOpensWithATapOnceThatIsThere) {
    Arrive();
    // Kitchens are asked for one at a time: the Mexican one joins the list only after the Cake
    // Shop has been brought, as the last check shows.
    EXPECT_EQ(line.asked, "cakeshop ");
    ASSERT_TRUE(Road());
    for (int tap = 0; tap < 2; ++tap) EXPECT_EQ(Tap(16), "");
    ASSERT_TRUE(Popup());
    Run(1);
    line.HasCome(0.5f);
    Run(1.5f);
    EXPECT_EQ(Popup()->road->txtProcessBundle->Shown(), "50%");
    TapOn(Popup()->btnOK.Get());
    EXPECT_FALSE(Popup()) << "whoever doesn't wait isn't held";

    // This tap asks for the level again while its kitchen is on the way. The arrival alone opens
    // nothing; the player still has to press Play in the popup.
    Tap(16);
    line.Bring("cakeshop");
    Run(3);
    EXPECT_EQ(opened_, "");
    TapOn(Popup()->btnPlay.Get(), 2);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_FALSE(Popup());
    EXPECT_FALSE(Road()) << "the van has left";
    EXPECT_EQ(line.asked, "cakeshop mexican ");
}

TEST_F(DeliveriesTest, WithoutANetworkThePlayerHearsOfItAndWhatBreaksOffIsFetchedAgain) {
    isUp = false;
    Arrive();
    Tap(16);
    EXPECT_FALSE(Popup());
    TapOn(Find("btnOk"));
    isUp = true;
    Run(6);
    EXPECT_EQ(line.asked, "cakeshop ");
    // An empty name stands for a delivery that broke off. The player is told within a second, and
    // three seconds later the same kitchen has been asked for again.
    line.Bring("");
    Run(1);
    EXPECT_TRUE(Find("Offline"));
    Run(3);
    EXPECT_EQ(line.asked, "cakeshop cakeshop ");
    line.Bring("cakeshop");
    Run(0.1f);
    // The second kitchen is left at 40 percent when the program ends. After the restart it is
    // asked for again, while the finished Cake Shop isn't.
    line.HasCome(0.4f);

    BeginAnew();
    Arrive();
    EXPECT_EQ(line.asked, "mexican ") << "only what the device hasn't got";
}

TEST_F(DeliveriesTest, EveryWayIntoAKitchenWaitsForItAndThenGoesOn) {
    HasWon(20, 3);
    DownloadAsset::onDevice = 1;
    // For each way, before runs ahead of the arrival on the map and go after it; isThere tells
    // whether the player got where the way leads.
    const struct {
        const char* way;
        std::function<void()> before, go;
        std::function<bool()> isThere;
    } ways[] = {
        {"Next, Again", [] { ComeFor(21); }, [] {}, [this] { return opened_ == "level screen"; }},
        {"Go", [] {}, [] { MapReturn::levelIsWanted(21); }, [this] { return opened_ == "level screen"; }},
        {"decoration", [] {}, [] { MapController::LoadDecorate(ShownRestaurant()); },
         [] { return LoadingAnimation::loadingScene; }},
        {"night shift", [] {}, [] { EndlessMapControl::instance->ClickButton(ShownRestaurant().Endless()); },
         [] { return PopupGoalEndless::instance && PopupGoalEndless::instance->object.IsShown(); }},
    };
    // With sound files every way must reach its goal within 4 seconds and without a popup. With
    // damaged ones the same way must stop at the popup, and the mark in onDevice must be gone.
    for (const bool isSound : {true, false})
        for (const auto& [way, before, go, isThere] : ways) {
            BeginAnew();
            // The damaged rounds reset this mark to 0, so it has to be set again for every way.
            DownloadAsset::onDevice = 1;
            line.isSound = isSound;
            before();
            Arrive();
            go();
            if (isSound) {
                EXPECT_TRUE(RunUntil(isThere, 4)) << way;
                EXPECT_FALSE(Popup()) << way;
                continue;
            }
            Run(2);
            EXPECT_FALSE(isThere()) << way;
            ASSERT_TRUE(Popup()) << way;
            EXPECT_EQ(DownloadAsset::onDevice.Get(), 0) << "a damaged kitchen is fetched anew";
            TapOn(Popup()->btnOK.Get());
            EXPECT_FALSE(Popup()) << way;
        }
}

// Without a download service there is no delivery to show, and a tap opens the level at once.
TEST_F(DeliveriesTest, WhereAllKitchensShipNobodyHearsOfIt) {
    Downloads::service = nullptr;
    Arrive();
    EXPECT_FALSE(Road());
    EXPECT_EQ(Tap(16), "level screen");
}
}  // namespace

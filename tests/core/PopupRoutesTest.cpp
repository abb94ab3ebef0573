/*
 * Checks where the calls of GameSetting end up: in the handle of the present scene, as a popup on
 * its canvas, or with the notification service of the device. A Desk plays the scene's handle and
 * writes what it is asked into the shared diary, which the tests then take and compare. Network,
 * store and service are static hooks, so they must be reset or they would reach into the next
 * test.
 */
#include "core/screen/SceneHandle.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/stage/Template.h"
#include "tests/core/NewPlayer.h"
#include "tests/engine/Scrapbook.h"

namespace {
// Writes the name of its scene before each note, so the diary tells which handle was asked. The
// diary lies outside the object and keeps its notes when the scene is cleared.
class Desk final : public SceneHandle {
public:
    explicit Desk(std::string scene) : scene_(std::move(scene)) {}

    void OnLoadSceneAsync(int) override {}
    void OnShowShop(IAP_TAB tab) override { Note("store " + std::to_string(static_cast<int>(tab))); }
    void OnShowNoInternet() override { Note("no internet"); }
    void saveTimeAdsOnMap(int minutes) override { Note(std::to_string(minutes) + " minutes"); }

private:
    void Note(const std::string& what) const { diary.push_back(scene_ + ": " + what); }
    std::string scene_;
};

class PopupRoutesTest : public NewPlayer {
protected:
    PopupRoutesTest() { Stage::Clear(); }
    // Runs before the destructor of NewPlayer, so the stage is emptied while the preferences are
    // still open. The final TakeDiary() drops notes that a test left unread.
    ~PopupRoutesTest() override {
        Stage::Clear();
        InternetReachabilityVerifier::isNetworkUp = {};
        SkeletonIRVExample::storeSellsForMoney = {};
        Template::ForgetAll();
        TakeDiary();
    }

    // The components stand under Stage::Kept(), not in the scene. The short step lets them look at
    // the network once; before that there is no answer to rely on.
    static void ConnectTo(bool isUp) {
        InternetReachabilityVerifier::isNetworkUp = [isUp] { return isUp; };
        Object& network = Stage::Kept().AddChild("Network");
        network.Add<InternetReachabilityVerifier>();
        network.Add<SkeletonIRVExample>();
        Stage::Step(0.1f);
    }
};

TEST_F(PopupRoutesTest, TheStoreOpensWhereThePlayerIs) {
    ConnectTo(true);
    int told = 0;
    GameSetting.OnShowShop(IAP_TAB::TAB_BOOST, [&] { ++told; });
    EXPECT_EQ(told, 1) << "nobody is there to open it, and nothing breaks";

    Stage::Scene().AddChild("Canvas").Add<Desk>("map");
    // The second Desk is turned away together with its object, which is why the reference reads as
    // empty.
    const Ref<Object> second = Stage::Scene().AddChild("Other").Add<Desk>("other").object;
    EXPECT_FALSE(second) << "a scene has one handle";
    GameSetting.ShopShow();
    Stage::ClearScene();
    // Between two scenes nobody can open the store, so this call leaves no note: the diary goes
    // straight from the map to the kitchen.
    GameSetting.ShopShow();
    Stage::Scene().AddChild("Canvas").Add<Desk>("kitchen");
    GameSetting.OnShowBundleTab();
    EXPECT_EQ(TakeDiary(), (Events{"map: store 0", "kitchen: store 3"}));
}

// Both ways into the store end at the notice about the network. The callback stays silent here,
// whereas it is called when the store has merely no handle to open it.
TEST_F(PopupRoutesTest, WithoutANetworkAStoreThatSellsForMoneyStaysShut) {
    SkeletonIRVExample::storeSellsForMoney = [] { return true; };
    ConnectTo(false);
    Stage::Scene().AddChild("Canvas").Add<Desk>("map");
    int told = 0;
    GameSetting.OnShowShop(IAP_TAB::TAB_BOOST, [&] { ++told; });
    GameSetting.BuyBoost();
    EXPECT_EQ(told, 0);
    EXPECT_EQ(TakeDiary(), (Events{"map: no internet", "map: no internet"}));
}

TEST_F(PopupRoutesTest, TheStarterPackIsOfferedUntilItIsBought) {
    // The popup is built from this template, so it has to be known before the first offer.
    Template::Register({"Prefab/StarterPack", ""});
    Object& canvas = Stage::Scene().AddChild("Canvas");
    GameSetting.ShowSPTruot();
    ASSERT_TRUE(canvas.Child("StarterPack"));
    EXPECT_EQ(canvas["StarterPack"].position, (Vec2{0, 781}));
    EXPECT_FALSE(GameSetting.isScalePopup);
    GameSetting.ShowSPScale();
    EXPECT_TRUE(GameSetting.isScalePopup);
    // Storing 0 under this key marks the pack as bought. The third call therefore adds nothing,
    // and the canvas keeps the two popups of the first two calls.
    Preferences::SetInt("is_buy_starter_pack", 0);
    GameSetting.ShowSPScale();
    EXPECT_EQ(canvas.ChildCount(), 2);
}

// The border lies between level 4, which is still spared, and level 5. A purchase then silences
// advertisements at the same level.
TEST_F(PopupRoutesTest, AdvertisementsSpareBeginnersAndBuyers) {
    const auto isShown = [] { return GameSetting.ShowAdIntertitial(LocationAds::Win); };
    GameConstan::SetLevelOpen(4);
    EXPECT_FALSE(isShown());
    GameConstan::SetLevelOpen(5);
    EXPECT_TRUE(isShown());
    Preferences::SetInt("keyBuyedIAP", 1);
    EXPECT_FALSE(isShown());
}

// The handle is told the minutes left until midnight: 24 * 60 = 1440 at 0:00, and 1 at 23:59.
TEST_F(PopupRoutesTest, FreeVideosComeBackAtMidnight) {
    Stage::Scene().AddChild("Canvas").Add<Desk>("map");
    for (const auto& [hour, minute] : {std::pair{0, 0}, {23, 59}}) {
        WallClock::Set({2024, 5, 17, hour, minute});
        GameSetting.SavetimeShowAds();
    }
    EXPECT_EQ(TakeDiary(), (Events{"map: 1440 minutes", "map: 1 minutes"}));
}

TEST_F(PopupRoutesTest, AReminderIsHandedToTheDevice) {
    struct Board : NotificationService {
        void Schedule(const LocalNotification& notification) override { last = notification; }
        LocalNotification last;
    };
    // Without a service the call must simply pass.
    GameSetting.showLocalNotificationID("Your hearts are back!", 30, 7);  // nobody to show it
    const auto board = std::make_shared<Board>();
    NotificationService::service = board;
    GameSetting.showLocalNotificationID("Your hearts are back!", 30, 7);
    EXPECT_EQ(board->last.id, 7);
    GameSetting.showLocalNotification("Your hearts are back!", 30);
    // The static pointer would otherwise carry the board into later tests. The local one keeps it
    // alive for the checks below.
    NotificationService::service.reset();
    EXPECT_NE(board->last.id, 7) << "one without a number takes no other's place";
    EXPECT_EQ(board->last.delay, 30);
    EXPECT_EQ(board->last.message, "Your hearts are back!");
    EXPECT_EQ(board->last.title, "Tavolin");
}
}  // namespace

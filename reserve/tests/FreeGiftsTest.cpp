// Gems and coins for a visit to a page, for an account, or for a video.
#include "core/support/Links.h"
#include "core/wallet/Purse.h"
#include "online/ChangeLogHelper.h"
#include "reserve/FreeCoinGem.h"
#include "reserve/VideoForEither.h"
#include "store/ShopManager.h"
#include "tests/map/WithServices.h"

namespace {
// Each test copies the gift window, or a part of it, onto the canvas and plays it by taps and by
// time passing.
class FreeGiftsTest : public WithServices {
protected:
    // The addresses are static, so a list set by one test would still be there in the next.
    ~FreeGiftsTest() override { FreeCoinGem::addresses = {}; }
};

TEST_F(FreeGiftsTest, EachPagePaysInItsOwnCurrencyOneAfterTheOther) {
    FreeCoinGem::addresses = {"", "https://a.example/", "https://b.example/"};
    Links::opened = [](const std::string&) {};
    Arrive();
    Template::Find("Prefab/FreeCoinGem")->Copy(*Stage::Find("Canvas"));
    Run(0.2f);
    EXPECT_FALSE(Find("Like"));
    Click("btnGo", "Pinboard", 1.5f);
    Click("tapCoin");
    Click("btnGo", "Photos", 1.5f);
    // Both pages have been visited by now, yet nothing is remembered: the key is written when the
    // gift is claimed, not when the page is opened.
    EXPECT_FALSE(Preferences::HasKey("Pinterest"));

    // Two taps on the first claim bring 5 gems and no coins, so the extra tap neither pays again
    // nor takes the next gift. The third tap claims that one, for 300 coins.
    Click("btnClaim", "Canvas", 0);
    Click("btnClaim");
    EXPECT_EQ(GameConstan::GetGem(), 5);
    EXPECT_TRUE(Preferences::HasKey("Pinterest"));
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    Click("btnClaim");
    EXPECT_EQ(GameConstan::GetCoin(), 300);
    EXPECT_FALSE(Find("btnClaim"));
}

TEST_F(FreeGiftsTest, TheAccountsRowPaysWhatItPromisesOnceAndTheServerHearsOfGems) {
    ChangeLogHelper::AddChangeLog(EVENT_NAME::ACHIEVEMENT, 3, "Type7");
    Arrive();
    Template::Find("Prefab/FreeCoinGem")->Copy(*Stage::Find("Canvas"));
    Run(1);
    TapOn(Find("btnGo", *Find("Connect")));
    TapOn(Find("btnSocial"), 2);
    TapOn(Find("btnClaim"));
    EXPECT_EQ(GameConstan::GetGem(), 10);
    // The entry made at the start must have reached the account by the end of these 31 seconds.
    Run(31, 0.25f);
    EXPECT_NE(account->changeLog.find("ACHIEVEMENT : Type7"), std::string::npos);

    // With the gift already taken, the login popup must offer nothing more to claim.
    FreeCoinGem::showPopupLogin();
    EXPECT_FALSE(Find("btnClaim"));
}

TEST_F(FreeGiftsTest, AVideoForAGiftPaysAtItsEnd) {
    FreeCoinGem::coinChoose = false;
    Arrive();
    // As coinChoose is false, the 4 is paid in gems. The claim button may appear only after the
    // video has run.
    FreeCoinGem::watchRewardVideoAds(*Stage::Find("Canvas"), 4);
    EXPECT_FALSE(Find("btnClaim"));
    Run(4);
    TapOn(Find("btnClaim"));
    EXPECT_EQ(GameConstan::GetGem(), 4);
}

TEST_F(FreeGiftsTest, APageThatStaysClosedSaysSoAndNoAdsLeadsToTheStore) {
    Purchases::service = std::make_shared<PretendStore>();
    FreeCoinGem::addresses = {"", "file:///no-page", ""};
    Arrive();
    Template::Find("Prefab/FreeCoinGem")->Copy(*Stage::Find("Canvas"));
    Run(1);
    // A page that fails to open brings a message in place of the claim button.
    TapOn(Find("btnGo", *Find("Pinboard")), 1.5f);
    ASSERT_TRUE(Find("PopUpMS"));
    EXPECT_FALSE(Find("btnClaim"));
    TapOn(Find("btnOk"));
    EXPECT_FALSE(Find("PopUpMS"));

    TapOn(Find("btnNoAds"));
    TapOn(Find("btnOk"));
    ASSERT_TRUE(ShopManager::intance);
    // Held as a Ref because closing may destroy the shop or only hide it; the last check accepts
    // both.
    const Ref<ShopManager> shop = ShopManager::intance;
    ASSERT_TRUE(shop->IsActive());
    TapOn(Find("btnClose", shop->object));
    EXPECT_FALSE(shop && shop->IsActive()) << "the store lies above the free gifts";
}

TEST_F(FreeGiftsTest, TheThanksForAVideoPayAHeartOrAGemOnceAsPromised) {
    Arrive();
    Purse::Change({.hearts = -2}, Why::Makers);
    // Read after two hearts are taken away, so that the expected heart is counted from the lowered
    // number.
    const int hearts = GameConstan::GetHeart();
    for (const bool isHeart : {true, false}) {
        watchVideoForEarn::isHeartReward = isHeart;
        Template::Find("Prefab/Map/WatchVideoForEarn")->Copy(*Stage::Find("Canvas"));
        Run(1);
        // The second tap must add nothing. In the gem's turn the hearts still stand at one more,
        // left from the first turn.
        TapOn(Find("btnClaim"), 0);
        TapOn(Find("btnClaim"));
        EXPECT_EQ(GameConstan::GetHeart(), hearts + 1);
        EXPECT_EQ(GameConstan::GetGem(), isHeart ? 0 : 1);
    }
}
}  // namespace

// Account, cloud and mail as a player meets them: from the start of the game, and with a finger.
#include "core/streets/Streets.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "map/MainMenu.h"
#include "online/APIServerHandler.h"
#include "online/AccountSync.h"
#include "online/DataCloudController.h"
#include "online/DataSyncUtils.h"
#include "online/PretendAccount.h"
#include "online/SyncPayload.h"
#include "scenes/Household.h"
#include "scenes/PretendCloud.h"
#include "scenes/PretendServices.h"
#include "tests/map/World.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIEffectHandle.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// An account whose mail answers only when the test does.
struct SlowMail final : Account {
    Answer<std::vector<EmailData>> fetched;
    // One answer for each TakeMail, in the order of the calls, so that two claims of the same
    // letter can be answered differently.
    std::vector<Answer<bool>> taken;

    int UserId() const override { return 0; }
    LOGIN_TYPE LoginType() const override { return LOGIN_TYPE::NEVER; }
    void LogIn(LOGIN_TYPE, Answer<bool>) override {}
    void CountMails(Answer<int>) override {}
    void FetchMails(const Answer<std::vector<EmailData>>& mails) override { fetched = mails; }
    void TakeMail(int, const Answer<bool>& isTaken) override { taken.push_back(isTaken); }
};

// An account that knows the player and takes any push, but hands over its copy only when the test does.
struct SlowCopy final : Account {
    explicit SlowCopy(int itsUser) : user(itsUser) {}
    int user;
    // Holds just the latest request: a second Pull replaces the answer of the first.
    Answer<std::optional<Copy>> pulled;

    int UserId() const override { return user; }
    LOGIN_TYPE LoginType() const override { return LOGIN_TYPE::GOOGLE; }
    void LogIn(LOGIN_TYPE, Answer<bool>) override {}
    void LogOut() override { user = 0; }
    void CountMails(Answer<int>) override {}
    void Pull(const Answer<std::optional<Copy>>& copy) override { pulled = copy; }
    void Push(const std::string&, Force, const Answer<std::optional<std::string>>& acceptedAt) override {
        acceptedAt("now");
    }
};

class AccountByHandTest : public World {
protected:
    AccountByHandTest() {
        PlugInPretendServices();
        Account::service = account;
        GPGS_CloudSave::service = cloud;
        Preferences::SetInt("TermsAndPolicyAccepted", 1);
        GameConstan::Learn(Restaurants.front());
        // Four levels won leave level 5 open, the number that most checks below start from.
        HasWon(4);
    }
    // These are static and would outlive the test: a question left waiting or a cloud copy left
    // behind would turn up in the next one.
    ~AccountByHandTest() override {
        UnplugServices();
        APIServerHandler::callBackDataAction = {};
        DataCloudController::cloud_playerGameData.reset();
        DataCloudController::isDataOnCloud = 0;
    }

    // Ends in one of two places: in scene 2, the map, or still in scene 0 with the question about
    // the cloud, known by its card "There". It doesn't report which, so a caller that cares has to
    // check. Calling it again plays a restart.
    static void Start() {
        Stage::Clear();
        Pen<ThisDevice>.deleteTutorialMap = true;  // nothing else comes up on arrival
        OpenHouse();
        Scenes::Enter(0);
        Run(0.1f);
        RunUntil([] { return Scenes::Current() == 2 || Find("There"); }, 20);
        Run(3);
    }
    // Searches inside `within`, since a name such as btnChoose occurs on more than one card. A
    // failed ASSERT leaves just this helper; the test itself goes on with its next line.
    static void Finger(std::string_view name, std::string_view within = "Canvas", float wait = 1) {
        ASSERT_TRUE(Find(within)) << within;
        SCOPED_TRACE(name);
        TapOn(Find(name, *Find(within)), wait);
    }
    // Takes the button as a pointer to member, so that the caller picks it from whatever box is
    // open. Within this class the name hides the callback type Answer<T>.
    static void Answer(Ref<Button> UIMessageBox::*button, float wait = 1) {
        const auto* box = Stage::FindComponent<UIMessageBox>();
        ASSERT_TRUE(box);
        TapOn(&(box->*button)->object, wait);
    }
    static void LogOut(float wait) {
        Finger("btnSettings");
        Finger("btnGoogleLogOut");
        Answer(&UIMessageBox::btnYes, wait);
    }
    // Logged in, with a change that the account hasn't heard of.
    std::shared_ptr<SlowCopy> StartWithSlowAccount() {
        Preferences::SetInt("isReward5GemFB", 1);
        account->LogIn(LOGIN_TYPE::GOOGLE, [](bool) {});
        Start();
        // Takes over after the start, under the same user, so that the start itself isn't held up
        // by a Pull without an answer.
        auto slow = std::make_shared<SlowCopy>(account->UserId());
        Account::service = slow;
        Purse::Change({.whisk = 7}, Why::Makers);
        return slow;
    }
    static void EmptyChest() {
        ASSERT_TRUE(Stage::FindComponent<UIEffectHandle>());
        // Looks the chest up anew before each tap, as the last tap may have removed it. The limit
        // of five makes a chest that stays open fail below instead of looping for ever.
        for (int tap = 0; tap < 5 && Stage::FindComponent<UIEffectHandle>(); ++tap)
            TapOn(&Stage::FindComponent<UIEffectHandle>()->object, 2);
        EXPECT_FALSE(Stage::FindComponent<UIEffectHandle>());
    }
    // Copies the store as it stands and changes the level alone. Despite its name the field holds
    // the open level: 12 is read back as GetLevelOpen() 12, not 13.
    static std::string SnapshotAt(int level) {
        PlayerGameData copy = PlayerGameData::FromStore();
        copy.completedLevels = level;
        return copy.ToJson();
    }

    const std::shared_ptr<PretendAccount> account = std::make_shared<PretendAccount>();
    const std::shared_ptr<PretendCloud> cloud = std::make_shared<PretendCloud>();
};

TEST_F(AccountByHandTest, WithoutServicesNothingOfThisIsOffered) {
    UnplugServices();
    HasWon(10);
    Start();
    for (const char* button : {"btnEmailBox", "btnVideo", "testButton", "btnSocial"}) EXPECT_FALSE(Find(button));
    Finger("btnSettings");
    // Without this the checks below would pass just as well if the settings had never opened.
    ASSERT_TRUE(Find("Settings(Clone)"));
    for (const char* button : {"btnLogin", "btnFacebookLogOut", "btnGoogleLogOut"}) EXPECT_FALSE(Find(button));
}

TEST_F(AccountByHandTest, ALoginFromTheSettingsPaysAtOnceAndALogOutLeavesANewcomer) {
    Start();
    Finger("btnSettings");
    Finger("btnLogin");
    account->isReachable = false;
    Finger("btnGames");
    Answer(&UIMessageBox::btnYes);
    EXPECT_EQ(GameConstan::GetCoin(), 0);

    account->isReachable = true;
    Finger("btnGames", "Canvas", 2);
    EmptyChest();
    EXPECT_EQ(GameConstan::GetCoin(), 1000);

    Finger("btnGoogleLogOut");
    Answer(&UIMessageBox::btnYes, 8);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 1);
    // The log out has to hand the coins over before it empties the device; the other way round the
    // 1000 would be lost.
    EXPECT_NE(account->categories["1"].find(R"("PlayerCoins":1000)"), std::string::npos);
    Finger("btnSettings");
    EXPECT_TRUE(Find("btnLogin"));
}

TEST_F(AccountByHandTest, ALetterIsClaimedThroughItsChestAndLeavesTheBoxEmpty) {
    Start();
    Finger("btnEmailBox");
    Finger("btnClaim", "Letter");
    EmptyChest();
    EXPECT_EQ(GameConstan::GetCoin(), 500);
    EXPECT_TRUE(Find("Empty"));
    Finger("btnClose");
    EXPECT_FALSE(Find("Empty"));
    EXPECT_FALSE(Find("emailBoxNote"));
}

// Nobody is logged in, so the copy at level 12 replaces level 5 without a question. The upload
// that follows carries the merged mark, and a copy with that mark isn't taken again.
TEST_F(AccountByHandTest, ACloudThatIsAheadIsTakenAtTheStartAndHearsOfIt) {
    cloud->savedGames["PlayerGameData"] = SnapshotAt(12);
    Start();
    EXPECT_EQ(GameConstan::GetLevelOpen(), 12);
    const auto uploaded = PlayerGameData::FromJson(cloud->Read("Vindaro_Data3"));
    ASSERT_TRUE(uploaded);
    EXPECT_EQ(uploaded->isMergedDataCloud, 1);
}

TEST_F(AccountByHandTest, ProgressFromOutsideBringsItsOwnStreet) {
    // Level 100 is set just long enough to write a snapshot. Level and street then go back to the
    // beginning, so that the street of level 100 can only come from the cloud.
    GameUtils::SetLevel(100, 1);
    cloud->savedGames["PlayerGameData"] = PlayerGameData::FromStore().ToJson();
    GameUtils::SetLevel(5, 1);
    PlayerProgress::street = Restaurants.front().id;
    Start();
    EXPECT_EQ(ShownRestaurant().id, RestaurantOfLevel(100).id);

    // The letter takes the player from level 100 back to 5, and the street has to follow downwards
    // too.
    account->letters = {{.id = 1, .gift = R"({"set_levels":5})", .isForced = true}};
    Finger("btnEmailBox");
    Finger("btnClaim", "Letter", 8);
    EXPECT_EQ(ShownRestaurant().id, Restaurants.front().id);
    EXPECT_TRUE(Level(5).IsActive());
}

TEST_F(AccountByHandTest, WithAnAccountTheStartAsksAboutTheCloudAndEitherAnswerLeadsToTheMap) {
    cloud->savedGames["PlayerGameData"] = SnapshotAt(12);
    account->LogIn(LOGIN_TYPE::GOOGLE, [](bool) {});
    // The order of the rounds matters. "Here" keeps level 5, so the cloud at 12 is still ahead and
    // the next start asks again. With "There" first the device would already be at 12, and nothing
    // would be left to ask.
    for (const auto& [card, level] : {std::pair{"Here", 5}, {"There", 12}}) {
        Start();
        ASSERT_EQ(Scenes::Current(), 0);
        ASSERT_TRUE(Find("There"));
        EXPECT_EQ((*Find("There"))["btnChoose/txtName"].Get<Text>()->Shown(), LocalizationText::GetText("copy-cloud"));
        Finger("btnChoose", card, 8);
        EXPECT_EQ(Scenes::Current(), 2);
        EXPECT_FALSE(Find("There"));
        EXPECT_EQ(GameConstan::GetLevelOpen(), level);
    }
}

TEST_F(AccountByHandTest, OnlyWhoHasPlayedOnTwoDevicesIsAskedWhichProgressCounts) {
    account->LogIn(LOGIN_TYPE::GOOGLE, [](bool) {});
    Start();
    Run(31, 0.25f);
    for (const bool hasPlayedHere : {false, true}) {
        const int level = GameConstan::GetLevelOpen();
        // Plays another device: a minute later, progress three levels ahead goes to the account,
        // then this device gets its old level back and forgets its list of changes. The first
        // round goes from 5 to 8; the second stays at 8 while the account has 11.
        WallClock::Advance(60);
        GameConstan::SetLevelOpen(level + 3);
        account->Push(SyncPayload::GetAllKeysSyncForceData(true), Account::ReplaceAll, [](const auto&) {});
        GameConstan::SetLevelOpen(level);
        DataSyncUtils::ClearAllKeySync();

        // This change has to travel but doesn't count as playing, so alone it brings no question.
        // The coins do count.
        Preferences::SetInt("LikeFB", 1);
        if (hasPlayedHere) Purse::Change({.coin = 100}, Why::Makers);
        Run(35, 0.25f);
        EXPECT_EQ(Find("There") != nullptr, hasPlayedHere);
        EXPECT_EQ(GameConstan::GetLevelOpen(), hasPlayedHere ? level : level + 3);
    }
}

TEST_F(AccountByHandTest, WhatWentJustBeforeTheGameWasClosedLeavesTheAccountToo) {
    account->LogIn(LOGIN_TYPE::GOOGLE, [](bool) {});
    Preferences::SetInt("LikeFB", 1);
    // LikeFB is set before the first start and has reached the account by the end of the wait. Its
    // deletion is then struck from the list of changes, so the second start has to pass it on
    // without that list.
    for (const bool isThere : {true, false}) {
        Start();
        Run(31, 0.25f);
        EXPECT_EQ(account->categories["1"].find("LikeFB") != std::string::npos, isThere);
        Preferences::DeleteKey("LikeFB");
        Run(2);
        DataSyncUtils::ClearAllKeySync();  // the game is closed before the account hears of it
    }
}

TEST_F(AccountByHandTest, ATesterWhoLoadsFromTheCloudSeesThatProgress) {
    Start();
    Stage::FindComponent<MainMenu>()->testButton->Show();
    Finger("testButton");
    Finger("btnStars");
    EXPECT_EQ(Find("txtStars", *Find("TesterPanel(Clone)"))->Get<Text>()->Shown(), "10");
    Finger("btnSave");
    Finger("btnList");
    Answer(&UIMessageBox::btnYes);

    GameConstan::SetLevelOpen(2);
    Finger("btnLoad", "Canvas", 8);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 5);
    EXPECT_FALSE(Find("btnLoad")) << "the map is built anew";
}

TEST_F(AccountByHandTest, AMailServiceThatIsSilentIsGivenUpOnAndItsLateAnswerPaysOnce) {
    const auto slow = std::make_shared<SlowMail>();
    Account::service = slow;
    // The whole course of a wait that fails: the indicator shows, is gone 16 later, and a notice
    // has to be closed.
    const auto givesUp = [] {
        EXPECT_TRUE(Stage::FindComponent<UILoadingIndicator>());
        Run(16);
        EXPECT_FALSE(Stage::FindComponent<UILoadingIndicator>());
        Finger("btnOk", "NoInternet(Clone)");
        EXPECT_FALSE(Find("NoInternet(Clone)"));
    };
    Start();
    Finger("btnEmailBox");
    givesUp();
    slow->fetched(account->letters);
    Run(1);

    for (int time = 0; time < 2; ++time) {
        Finger("btnClaim", "Letter");
        givesUp();
    }
    ASSERT_EQ(slow->taken.size(), 2U);
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    Finger("btnClose");
    ASSERT_FALSE(Find("Letter"));

    // The first late answer pays although the box is closed. The second refuses the letter that is
    // already paid, and must neither pay again nor bring the notice back: 500 coins, not 1000.
    slow->taken[0](true);
    Run(1);
    EmptyChest();
    slow->taken[1](false);
    Run(1);
    EXPECT_EQ(GameConstan::GetCoin(), 500);
    EXPECT_FALSE(Find("NoInternet(Clone)")) << "the player has been told that already";
}

TEST_F(AccountByHandTest, ALogOutBeforeTheAccountWasHeardKeepsTheProgressAndOffersTheLoginAgain) {
    account->LogIn(LOGIN_TYPE::GOOGLE, [](bool) {});
    // Out of reach from the start on, so the progress can't be handed over. A log out that gets
    // through leaves level 1; this one has to leave level 5.
    account->isReachable = false;
    Start();
    Finger("btnSettings");
    Finger("btnGoogleLogOut");
    Answer(&UIMessageBox::btnYes, 8);
    EXPECT_EQ(account->UserId(), 0);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 5);
    for (const char* stale : {"btnGoogleLogOut", "NoInternet(Clone)"}) EXPECT_FALSE(Find(stale)) << stale;
    Finger("btnSettings");
    EXPECT_TRUE(Find("btnLogin"));
}

TEST_F(AccountByHandTest, ALogOutThatIsNotAnsweredWaitsVisiblyGivesUpAndStaysGivenUp) {
    const auto slow = StartWithSlowAccount();
    // After 14 the game still waits, and after 2 more it has given up, so the limit lies between
    // 14 and 16.
    LogOut(14);
    EXPECT_TRUE(Stage::FindComponent<UILoadingIndicator>());
    EXPECT_FALSE(Find("NoInternet(Clone)"));
    Run(2);
    EXPECT_FALSE(Stage::FindComponent<UILoadingIndicator>());
    EXPECT_TRUE(Find("NoInternet(Clone)"));

    ASSERT_TRUE(slow->pulled);
    // The usual pretend account answers in place of the slow one. The waiting change is settled by
    // that, but the log out that was given up mustn't resume: user and level stay.
    account->Pull(slow->pulled);
    Run(1);
    EXPECT_FALSE(DataSyncUtils::IsNeedSync()) << "the late answer was heard";
    EXPECT_NE(slow->user, 0);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 5);
}

TEST_F(AccountByHandTest, ALogOutWaitsForTheExchangeThatIsUnderWay) {
    const auto slow = StartWithSlowAccount();
    // Leaves a Pull unanswered before the log out begins. The log out has to wait for it and then
    // finish by itself once the copy arrives.
    AccountSync::Instance().Sync();
    LogOut(1);
    EXPECT_TRUE(Stage::FindComponent<UILoadingIndicator>());
    EXPECT_FALSE(Find("NoInternet(Clone)"));

    account->Pull(slow->pulled);
    Run(1);
    EXPECT_EQ(slow->user, 0);
}
}  // namespace

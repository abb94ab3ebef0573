// The map with somebody behind its seams: an account, letters, videos and pages.
#include "ads/NextVideo.h"
#include "core/screen/DataManager.h"
#include "core/state/LessonFlag.h"
#include "core/wallet/Purse.h"
#include "events/goals/AchievementControl.h"
#include "lessons/TutorialIAP.h"
#include "lessons/TutorialWatchVideo.h"
#include "level/AfterEvening.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/UIPauseHandle.h"
#include "numbers/LevelReader.h"
#include "online/AccountSync.h"
#include "online/ChangeLogHelper.h"
#include "store/ShopManager.h"
#include "store/StarterPackControler.h"
#include "tests/map/WithServices.h"
#include "ui/popups/LoadingAnimation.h"

namespace {
using ServicesOnMapTest = WithServices;

TEST_F(ServicesOnMapTest, ProgressIsPendingUntilAcceptedAndComesBackAfterALogOut) {
    HasWon(10);
    Arrive();
    Click("btnSocial");
    EXPECT_EQ(GameConstan::GetCoin(), 1000) << "the offer after the tenth level, and the first login's reward";

    // With the account out of reach the change stays pending. The log out is asked for and yet
    // nothing is cleared: the 7 whisks, which GetGem reads, are still there a second later.
    account->isReachable = false;
    Purse::Change({.whisk = 7}, Why::Makers);
    Run(31, 0.25f);
    APIServerHandler::DoLogOutAction();
    Run(1);
    EXPECT_TRUE(DataSyncUtils::IsNeedSync());
    EXPECT_EQ(GameConstan::GetGem(), 7) << "nobody is logged out of progress that wasn't saved";

    account->isReachable = true;
    // A lesson flag that is up during the log out has to come down with the old progress, or the
    // next player would start in the middle of a lesson.
    LessonFlag running;
    running = true;
    APIServerHandler::DoLogOutAction();
    Run(6);
    EXPECT_FALSE(running);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 1);
    EXPECT_EQ(account->UserId(), 0);

    // Ten won levels mean that level 11 is open. The login brings back this and the 7 gems from
    // the account, so the log out must have saved them first.
    LogIn();
    Run(8);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 11);
    EXPECT_EQ(GameConstan::GetGem(), 7);
    EXPECT_EQ(GameConstan::GetCoin(), 1000) << "the reward isn't paid again";
}

// The account holds level 9 with coins that are null. Even choosing that side leaves the player at
// level 3 and the stored text as it was, letter for letter.
TEST_F(ServicesOnMapTest, NothingIsOverwrittenBeforeThePlayerHasChosen) {
    const std::string damaged = R"({"Levels":9,"PlayerCoins":null})";
    account->categories["1"] = damaged;
    HasWon(2);
    Arrive();
    LogIn();
    Click("btnChoose", "There");
    Run(31, 0.25f);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 3);
    EXPECT_EQ(account->categories["1"], damaged);

    // The first choice of "Here" is overtaken: the other device's push comes before this one's.
    // The question therefore comes up again, and only the second "Here" puts level 3 into the
    // account.
    Click("btnChoose", "Here");
    WallClock::Advance(5);  // before the account has heard of it, another device plays on
    account->Push(R"({"1":{"changed":{"Levels":9,"PlayerCoins":5}}})", Account::OnlyChanges, [](const auto&) {});
    Run(31, 0.25f);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 3) << "what was chosen isn't taken away without a question";
    Click("btnChoose", "Here");
    Run(31, 0.25f);
    EXPECT_NE(account->categories["1"].find(R"("Levels":3)"), std::string::npos);
    EXPECT_FALSE(Find("There"));
}

TEST_F(ServicesOnMapTest, WhatAnotherDeviceHasWonMeanwhileIsNotOverwritten) {
    HasWon(2);
    Arrive();
    LogIn();
    Run(31, 0.25f);
    // An hour passes and the other device reaches level 9 after this one has already synchronised,
    // so what this device last knew of the account is out of date.
    WallClock::Advance(3600);
    account->Push(R"({"1":{"changed":{"Levels":9}}})", Account::OnlyChanges, [](const auto&) {});

    // Level 4 is a change of its own, which makes both sides differ. The log out neither pushes 4
    // over 9 nor drops the 4, but leaves it to the question; "There" then brings level 9.
    GameConstan::SetLevelOpen(4);
    APIServerHandler::DoLogOutAction();
    Run(31, 0.25f);
    EXPECT_NE(account->categories["1"].find(R"("Levels":9)"), std::string::npos);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 4);
    Click("btnChoose", "There", 8);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 9);

    // Once the question is answered, later progress travels as usual: 10 replaces 9 in the account
    // without another choice.
    GameConstan::SetLevelOpen(10);
    Run(31, 0.25f);
    EXPECT_NE(account->categories["1"].find(R"("Levels":10)"), std::string::npos) << "nobody is asked twice";
}

TEST_F(ServicesOnMapTest, AnAccountWithoutValuesIsNoRivalAndALogOutWaitsForTheFirstPush) {
    account->categories["1"] = "{}";
    HasWon(2);
    Arrive();
    LogIn();
    EXPECT_FALSE(Find("There"));

    // An empty list of keys keeps the first push from happening, and clearing the marked keys
    // leaves nothing that looks pending. The log out must still wait, or the two won levels would
    // be lost; level 3 shows that it does.
    APIServerHandler::modelConfigSync() = ModelConfigSync::Read("[]");  // nothing can be sent
    DataSyncUtils::ClearAllKeySync();
    APIServerHandler::DoLogOutAction();
    Run(1);
    // The list is reached through the handler and not owned by the test, so the default is put
    // back before the test ends.
    APIServerHandler::modelConfigSync() = {};
    EXPECT_EQ(GameConstan::GetLevelOpen(), 3);
}

TEST_F(ServicesOnMapTest, AChangeThatNeverTravelsDoesNotHoldUpALogOut) {
    // The list is cut down to two keys so that the stars, changed just before the log out, are the
    // one thing left unsent. User id 0 after a second shows that the log out didn't wait for them.
    APIServerHandler::modelConfigSync() =
        ModelConfigSync::Read(R"([["Levels","l",0,1,0,0],["PlayerStar","s",0,1,1,0]])");
    HasWon(2);
    Arrive();
    LogIn();
    Run(31, 0.25f);
    Purse::Set(&ModelReward::stars, 4);
    APIServerHandler::DoLogOutAction();
    Run(1);
    APIServerHandler::modelConfigSync() = {};
    EXPECT_EQ(account->UserId(), 0);
}

TEST_F(ServicesOnMapTest, ANewcomersStarsStayOnTheirLevelsOverALogOutToo) {
    PlayerProgress::isInTodaysOrder.Forget();
    HasWon(1);
    Arrive(4);  // the player may walk on first
    // HasWon writes the stars of each level from 1 upwards, so the second call overwrites part of
    // the first: levels 1 to 70 end with one star, 71 to 80 with three. It also sets the open
    // level back to 71, which is why 81 is set by hand below.
    HasWon(80, 3);
    HasWon(70, 1);
    GameConstan::SetLevelOpen(81);
    GameConstan::SetlevelUnlock(100);
    GameConstan::Learn(Feature::Login);
    Arrive();
    LogIn();
    APIServerHandler::DoLogOutAction();
    Run(8);
    ASSERT_EQ(GameConstan::GetLevelOpen(), 1);
    LogIn();
    Run(8);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 81);
    EXPECT_EQ(GameConstan::GetLevelUnlock(), 100);
    // Level 41 lies in the range with one star and 71 is the first with three. A return that only
    // restored the total, or spread it evenly, would fail on one of them.
    EXPECT_EQ(LevelStars::Of(41), 1);
    EXPECT_EQ(LevelStars::Of(71), 3);
}

TEST_F(ServicesOnMapTest, ALetterPaysOnceAndAForcedOneSetsOnlyWhatItNames) {
    // The first letter has a key the game doesn't know and still pays its 40 coins. The second has
    // an unreadable amount, so not even its 5 coins are paid, yet it goes away like the others.
    account->letters = {{.id = 1, .gift = R"({"coin":40,"other":1})"},
                        {.id = 2, .gift = R"({"coin":5,"gem":"?"})"},
                        {.id = 3, .gift = R"({"gem":2})", .isForced = true}};
    // The forced letter sets its value instead of adding it: 30 whisks become 2, not 32. The
    // coins, which it doesn't name, stay at 40.
    Purse::Set(&ModelReward::whisk, 30);
    Arrive();
    EXPECT_TRUE(Find("emailBoxNote"));
    Click("btnEmailBox");
    // This click doesn't wait, so the first click of the loop hits the same letter again before it
    // has gone. A letter that paid twice would show here as 80 coins.
    Click("btnClaim", "Letter", 0);
    for (int letter = 0; letter < 3; ++letter) Click("btnClaim", "Letter");
    EXPECT_EQ(GameConstan::GetCoin(), 40);
    EXPECT_EQ(GameConstan::GetGem(), 2);
    EXPECT_TRUE(account->letters.empty());
}

TEST_F(ServicesOnMapTest, TheMapsVideosPayWhenWatchedToTheirEndAndAreFreeAgainTomorrow) {
    // One video a day makes the second attempt of the same day the one that is refused.
    Pen<Economy>.NumberWatchAds = 1;
    Arrive();
    TapOn(Find("btnVideo"));
    EXPECT_EQ(Sounds::Volume(), 0);
    // The video is closed before its end: the sound returns, but no gem is paid and the day's
    // video isn't used up, as the first row below still earns one.
    TapOn(Find("btnClose", *Find("PretendVideo")), 4);
    EXPECT_EQ(GameConstan::GetGem(), 0);
    EXPECT_EQ(Sounds::Volume(), 1);

    // The hours add up from row to row: 0, 1, 2 and 26 hours after the start. The gem comes at 0,
    // the two tries on the same day leave it at 1, and the next day brings the second.
    for (const auto& [hoursLater, gems] : {std::pair{0, 1}, {1, 1}, {1, 1}, {24, 2}}) {
        WallClock::Advance(hoursLater * 3600);
        TapOn(Find("btnVideo"), 4);
        // A refused video has no reward to claim, only a message to confirm, so either button has
        // to be pressed before the next row.
        TapOn(Find("btnClaim") ? Find("btnClaim") : Find("btnOk"));
        EXPECT_EQ(GameConstan::GetGem(), gems) << hoursLater;
    }
}

TEST_F(ServicesOnMapTest, TheNextVideoIsFiveMinutesAwayAndForTestersSeconds) {
    for (const auto& [isTester, seconds] : {std::pair(false, 300), {true, 18}}) {
        Pen<ThisDevice>._isTestMode = isTester;
        NextVideo.Begin();
        // A second of tolerance covers the time that passes between Begin and the reading.
        EXPECT_NEAR(NextVideo.SecondsLeft(), seconds, 1);
    }
}

TEST_F(ServicesOnMapTest, TheGameIsHeardAgainWhenBothAVideoAndTheQuestionOverItAreGone) {
    Arrive();
    // Video and question each keep the game silent, and they can end in either order. The volume
    // must stay 0 after the first has gone and return to 1 only after the second, so both orders
    // are played.
    for (const bool isVideoOverFirst : {true, false}) {
        TapOn(Find("btnVideo"));
        DataManager::OnShowPauseUI();
        Run(0.8f);
        const auto endVideo = [] { Find("PretendVideo")->Destroy(); };
        const auto answerNo = [] { DataManager::showPauseUI->Get<UIPauseHandle>()->OnClickBtnNo(); };
        isVideoOverFirst ? endVideo() : answerNo();
        Run(0.5f);
        EXPECT_EQ(Sounds::Volume(), 0);
        isVideoOverFirst ? answerNo() : endVideo();
        Run(0.5f);
        EXPECT_EQ(Sounds::Volume(), 1) << isVideoOverFirst;
    }
}

TEST_F(ServicesOnMapTest, AVideoDoublesAWinOnce) {
    Scenes::Enter(Scenes::Find("level/won")->number);
    Run(0.1f);
    Pen<LevelSetup>.Num_Class = 1;  // no lucky box comes between
    ASSERT_TRUE(RunUntil([] { return Find("btnReward2x") != nullptr; }, 15));
    const int paid = GameConstan::GetCoin();
    ASSERT_GT(paid, 0);
    // The video is closed early, so the coins stay as they were and the button remains for another
    // try.
    Click("btnReward2x");
    Click("btnClose", "PretendVideo", 4);
    EXPECT_EQ(GameConstan::GetCoin(), paid);

    // Two clicks follow each other without a pause. Only one may count, so the total is twice the
    // amount paid and not three times.
    Click("btnReward2x", "Canvas", 0);
    Click("btnReward2x", "Canvas", 5);
    EXPECT_EQ(GameConstan::GetCoin(), 2 * paid);
    EXPECT_EQ(AchievementControl::GetScoreAchiment(AchievementType::Type14), 1) << "the one watched to its end counts";
    EXPECT_EQ(GameWin::intance->txtTotalCoin->Shown(), "+" + std::to_string(2 * paid));
    EXPECT_FALSE(Find("btnReward2x"));
}

TEST_F(ServicesOnMapTest, TheVideosLessonCantBeOutrunAndThenLeavesTheWayOnFree) {
    Scenes::Enter(Scenes::Find("video/lesson")->number);
    ASSERT_TRUE(RunUntil([] { return Find("btnReward2x") != nullptr; }, 15));
    Run(0.3f);
    // The way on is tapped while the lesson is running. No scene may start to load, and the
    // lesson's bubble must still be there.
    TapOn(GameWin::intance->btnGreat.Get(), 1.5f);
    ASSERT_FALSE(LoadingAnimation::loadingScene);
    EXPECT_TRUE(Find("Bubble", *Find("TutorialWatchVideo(Clone)")));
    const int paid = GameConstan::GetCoin();
    TapOn(Find("btnReward2x"), 5);
    // The lesson pays a fixed 120 coins on top of the win, and the way on works as soon as its key
    // has been learnt.
    EXPECT_EQ(GameConstan::GetCoin(), paid + 120);
    EXPECT_TRUE(GameConstan::Knows(TutorialWatchVideo::kKey));
    TapOn(GameWin::intance->btnGreat.Get());
    EXPECT_TRUE(RunUntil([] { return Scenes::Current() == 2; }, 15));
}

TEST_F(ServicesOnMapTest, TheStarterPackIsOfferedOnceAfterALoss) {
    // The fixture's constructor leaves the store alone, but its destructor clears it, so nothing
    // has to be undone here.
    Purchases::service = std::make_shared<PretendStore>();
    Learns({Feature::Login, TutorialIAP::kKey, Feature::Consolation});
    // Marking the pack as seen keeps the map from offering it at this arrival, which would spoil
    // the count of offers below.
    StarterPackControler::wasSeen = true;
    HasWon(19);
    GameConstan::SetlevelUnlock(40);
    Arrive();
    const auto isOffered = [] { return Find("StarterPack(Clone)") != nullptr; };
    ASSERT_FALSE(isOffered());
    for (const bool isOnTheWay : {true, false}) {
        LevelReader::LoadInfoGameplay(18, 1);
        ASSERT_TRUE(Scenes::Enter(RestaurantOfLevel(18).KitchenScene()));
        Run(0.1f);
        GameManage::instance->verdict.Lose(LevelRun::NoEnoughGoal);
        // This decides where the offer appears. When true, it opens on the way back, before the
        // map has loaded, and the map stays silent; when false, the map makes the offer itself. It
        // has to be set after the loss and before the button is clicked.
        AfterEvening::due->hasStaterPack = isOnTheWay;
        Run(2);
        Click("btnBackMap");
        ASSERT_EQ(isOffered(), isOnTheWay);
        if (isOnTheWay) Click("btnClose", "StarterPack(Clone)");
        ASSERT_TRUE(RunUntil([] { return Scenes::Current() == GameSupportUI::kMapScene; }, 10));
        Run(5);
        EXPECT_EQ(isOffered(), !isOnTheWay);
    }
}
}  // namespace

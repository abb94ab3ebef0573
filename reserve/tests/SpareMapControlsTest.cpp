// What no button of the map asks for.
#include "core/wallet/Purse.h"
#include "endless/PopupGoalEndless.h"
#include "engine/sound/AudioSource.h"
#include "engine/touch/Button.h"
#include "map/UIComingSoon.h"
#include "online/DownloadAsset.h"
#include "reserve/OldMap.h"
#include "reserve/OldMapButtons.h"
#include "reserve/OldMapLessons.h"
#include "reserve/SpareBars.h"
#include "reserve/SpareMapControls.h"
#include "reserve/SpareSettings.h"
#include "store/StarterPackControler.h"
#include "tests/map/World.h"
#include "tests/online/PretendLine.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/LoadingAnimation.h"

namespace {
// A player who has won four levels and stands on the map. Arrive runs in the constructor, so the
// map's shared instances, such as the top bar, can be used from the first line of a test.
class SpareMapControlsTest : public World {
protected:
    using Spare = SpareMapControls;

    SpareMapControlsTest() {
        HasWon(4);
        Arrive();
    }
};

TEST_F(SpareMapControlsTest, EachOpensItsOwnPopup) {
    // Each static control is paired with the popup it must open. LogoutFB belongs here because the
    // player is offline at first, and so gets the popup about the missing connection.
    const std::pair<void (*)(), const char*> ways[] = {
        {Spare::OnShowNeedIE, "PopudNeeddIE(Clone)"}, {Spare::OnShowWaitData, "PopudLoadData(Clone)"},
        {Spare::callComingSoon, "ComingSoon(Clone)"}, {Spare::IapPackShow, "StarterPack(Clone)"},
        {Spare::OnClickBtnLogin, "UI_Login(Clone)"},  {SpareSettings::LogoutFB, "NoInternet(Clone)"},
        {Spare::ShowRate, "Rating(Clone)"},
    };
    for (const auto& [tap, popup] : ways) {
        // The popup must be absent before the tap, or one left over from earlier would pass for a
        // new one.
        ASSERT_FALSE(Find(popup)) << popup;
        tap();
        ASSERT_TRUE(Find(popup)) << popup;
        Run(1);
        // A popup may have closed by itself during the second that ran, so it is looked up again
        // before it is destroyed.
        if (Object* open = Find(popup)) open->Destroy();
    }
    GoOnline();
    // The same control as in the table, but online: now it must not complain of a missing
    // connection.
    SpareSettings::LogoutFB();
    EXPECT_FALSE(Find("NoInternet(Clone)"));

    Spare::OnShowWaitData();
    Run(1);
    EXPECT_EQ(Find("PopudLoadData(Clone)")->Get<PopupNotIE>()->txtContent->Shown(),
              LocalizationText::GetText("ui_113"));
    TapOn(Find("btnOk", *Find("PopudLoadData(Clone)")));
    EXPECT_FALSE(Find("PopudLoadData(Clone)"));

    PretendLine::PlugIn().brings = [](const std::string& url) { return url == "gem" ? "interface/icons/gem" : ""; };
    // Both pictures are asked for, one after the other, and the one kept at the end is that of
    // "gem". The request for "gone" must not displace it.
    for (const char* url : {"gem", "gone"}) Stage::Scene().AddChild().Add<Spare>().isDownloading(url);
    Run(0.1f);
    // The service is shared by the whole program, so the pretend one is unplugged as soon as its
    // answers are in.
    Downloads::service = nullptr;
    EXPECT_EQ(Spare::spriteToUse, "interface/icons/gem");

    Stage::Scene().AddChild().Add<Spare>().LoadDataDB();
    // The wheel opens between 0.8 and 1.2 seconds after the call.
    Run(0.8f);
    EXPECT_FALSE(Find("Wheel(Clone)"));
    Run(0.4f);
    EXPECT_TRUE(Find("Wheel(Clone)"));
}

TEST_F(SpareMapControlsTest, AKitchenThatWasUnpackedCanBeEnteredAtOnce) {
    const Restaurant& taqueria = RestaurantOf(GameSupport::MEXICAN);
    PretendLine& line = PretendLine::PlugIn();
    line.kitchens = {taqueria.id};
    DownloadAsset::onDevice = 1;
    // The unsound bundle comes first: it must not let the player in, nor spoil the later, sound
    // one, after which AskToEnter says yes at once.
    for (const bool isSound : {false, true}) {
        line.isSound = isSound;
        Spare::LoadObjectBundle(taqueria);
        Run(0.1f);
        EXPECT_EQ(DownloadAsset::AskToEnter(taqueria, [] {}), isSound);
    }
    Downloads::service = nullptr;
}

TEST_F(SpareMapControlsTest, TheStarterPackSlidesInFromAboveUntilItIsBought) {
    Spare::ShowSPTruot();
    const Object& panel = *Find("StarterPack(Clone)")->Child("panelObject");
    // Read before any time has run, while the panel is still at its starting height. A second
    // later it must be 781 lower and at full width.
    const float above = panel.position.y;
    Run(1);
    EXPECT_FLOAT_EQ(panel.position.y, above - 781);
    EXPECT_EQ(panel.scale.x, 1);
    Find("StarterPack(Clone)")->Destroy();
    // With this flag at false the call opens nothing. The first popup is destroyed beforehand,
    // since otherwise Find would still come upon it.
    StarterPackControler::isBought = false;
    Spare::ShowSPTruot();
    EXPECT_FALSE(Find("StarterPack(Clone)"));
}

TEST_F(SpareMapControlsTest, ASceneComesAtOnceOrAfterItsWait) {
    // A reference to the scene's present LoadData. It turns empty when that object is destroyed,
    // so an empty `before` together with a filled `instance` proves that the scene was really
    // loaded anew.
    const Ref<LoadData> before = LoadData::instance;
    Spare::afterLoading();
    EXPECT_FALSE(LoadingAnimation::loadingScene);
    ASSERT_TRUE(RunUntil([&before] { return !before && LoadData::instance; }, 10));  // a sheet of pictures each frame

    Pen<LevelSetup>.Num_Levels = 5;
    // Scene 4 is to come after 3 seconds. At 2.8 the loading animation is up but no scene is being
    // loaded yet; then it may take up to 6 more until scene 4 is the current one.
    Spare::LoadNewScene(3, 4);
    Run(2.8f);
    EXPECT_TRUE(LoadingAnimation::loadingScene && !Scenes::IsLoading());
    EXPECT_TRUE(RunUntil([] { return Scenes::Current() == 4; }, 6));
}

TEST_F(SpareMapControlsTest, MusicHeedsTheSettings) {
    auto& spare = Stage::Scene().AddChild().Add<Spare>();
    AudioSource& music = *MapController::instance->audioMap;
    for (const int isOn : {0, 1}) {
        Preferences::SetInt("enableSound", isOn);
        // Stopped first, so that music heard afterwards was started by playMusic and isn't left
        // over from the map or from the round before.
        music.Stop();
        spare.playMusic();
        Run(0.2f);
        EXPECT_EQ(music.IsPlaying(), isOn == 1);
    }
}

TEST_F(SpareMapControlsTest, InvitesAreForgottenButCounted) {
    using Names = std::vector<std::string>;
    Preferences::SetString("FBInvites0", "ann");
    Preferences::SetString("FBInvites1", "bo");
    Preferences::SetInt("FacebookInvitesSent", 2);
    EXPECT_EQ(Spare::GetListFromPrefs(), (Names{"ann", "bo"}));
    // One name of two is cleared, and the list shrinks to one entry. That entry isn't "bo": the
    // name is still stored under FBInvites1, but the list no longer reaches it.
    Spare::ClearRequests(Names{"ann"});
    EXPECT_EQ(Spare::GetListFromPrefs(), Names{""});
    EXPECT_EQ(Preferences::GetString("FBInvites1"), "bo");
}

TEST_F(SpareMapControlsTest, TheCalendarHasSomethingUnlessItsRunBeganTodayOrLater) {
    // The second and third moments lie two minutes apart across midnight, yet get different
    // answers: the calendar day decides, not the hours that have passed. A run that begins in the
    // days ahead counts like one begun today.
    for (const auto& [began, isThere] : {std::pair("", true),
                                         {"2024-05-16 23:59:00", true},
                                         {"2024-05-17 00:01:00", false},
                                         {"2024-05-19 12:00:00", false}}) {
        Preferences::SetString("TimeLogin", began);
        EXPECT_EQ(Spare::OnCheckAvailableDailyBonus(), isThere) << began;
    }
}

TEST_F(SpareMapControlsTest, ThingsAreHiddenAndComeBack) {
    auto& spare = Stage::Scene().AddChild().Add<Spare>();
    spare.imgOverlay = spare.object.AddChild();
    int taps = 0;
    auto& button = spare.object.AddChild().Add<Button>([&taps] { ++taps; });
    spare.OnHideOverlay();
    Spare::DisableButton(button);
    // This click falls on a disabled button and must not count. With the click after EnableButton
    // that makes one tap out of two.
    button.Click();
    EXPECT_FALSE(spare.imgOverlay->IsShown() || button.object.IsShown());
    spare.OnShowOverlay();
    Spare::EnableButton(button);
    button.Click();
    EXPECT_TRUE(spare.imgOverlay->IsShown());
    EXPECT_EQ(taps, 1);
    Spare::LoginFBFunctions();
    EXPECT_EQ(Spare::GetNameRestaurant(8), "icecream");
    EXPECT_EQ(Spare::GetNameRestaurant(9), "");
}

TEST_F(SpareMapControlsTest, TheBarCountsUpWhatCameInRefillsHeartsAndNotesAShortWait) {
    TopBarMap& bar = *TopBarMap::instance;
    Purse::Set(&ModelReward::coin, 700);
    // The bar steps back by what came in, 700 - 200 = 500, while the purse already holds 700.
    // updateCoinGem then counts up to the purse's amount.
    SpareBars::onUpdateCoinGem(200, 0);
    EXPECT_EQ(bar.txtCoins->Shown(), "500");
    bar.updateCoinGem();
    Preferences::SetInt("PlayerHeart", 1);
    // The refill waits the 2 seconds it was given: after 1.5 there is still one heart, after 2.1
    // they are full.
    SpareBars::ResetHeart(2);
    Run(1.5f);
    EXPECT_EQ(bar.txtCoins->Shown(), "700");
    EXPECT_EQ(HeartsShown(), 1);
    Run(0.6f);
    EXPECT_EQ(HeartsShown(), GameConstan::maxHeart());

    Preferences::SetInt("numberWatchAdsOnMapInDay", 2);
    SpareBars::saveTimeAds();
    // The moment stored is 300 seconds, or five minutes, ahead, written as a number of days. The
    // tolerance of 1e-6 days is a little under a tenth of a second.
    EXPECT_NEAR(std::stod(Preferences::GetString("reactivatestartVideoEarn1Gem")), (WallClock::Now() + 300).OleNumber(),
                1e-6);
    EXPECT_EQ(Preferences::GetInt("numberWatchAdsOnMapInDay"), 2) << "the day isn't used up";
}

TEST_F(SpareMapControlsTest, OfARowOfButtonsOnlyThoseOfOpenNightsAppear) {
    GameConstan::SetLevelOpen(41);
    auto& entry = Stage::Scene().AddChild().Add<OldNights>();
    // The buttons start hidden and without a Button part. GetLevelOpenEndless has to show those
    // whose night is open and make them answer a click: with level 41 open that includes the
    // second but not the third.
    for (int i = 0; i < 3; ++i) entry.listBtnEndless.emplace_back(entry.object.AddChild())->Hide();
    entry.GetLevelOpenEndless();
    EXPECT_FALSE(entry.listBtnEndless[2]->IsShown());
    ASSERT_TRUE(entry.listBtnEndless[1]->IsShown());
    entry.listBtnEndless[1]->Get<Button>()->Click();
    EXPECT_EQ(PopupGoalEndless::instance->indexRestaurant, 1);
}

TEST_F(SpareMapControlsTest, WhatIsComingSoonGetsThePictureThatWasFetched) {
    GoOnline();
    PretendLine::PlugIn().brings = [](const std::string& url) { return url == "a" ? "parts/star" : ""; };
    SceneHandle::Open("Prefab/Map/ComingSoon");
    Run(0.1f);
    auto& popup = *Stage::FindComponent<UIComingSoon>();
    // The popup keeps the picture fetched for "a", even though a second request follows it.
    for (const char* url : {"a", "lost"}) Spare::IELoadIconSprite(popup, url);
    Run(0.1f);
    EXPECT_EQ(popup.imgContent->Shown()->name, "parts/star");
    Downloads::service = nullptr;
}

TEST_F(SpareMapControlsTest, ABoostersLessonThatIsOverLeavesTheCookInSight) {
    // The lesson is put at one of its steps first, so that there is something to finish.
    // Afterwards the booster is known and the lesson's flag is off, but its object stays in sight.
    TutorialMap::instance->SetStep(31);
    FinishTutorialBoost("TutorialLevel19");
    EXPECT_TRUE(GameConstan::Knows(Booster::FastCooking) && TutorialMap::instance->object.IsShown());
    EXPECT_FALSE(TutorialMap::isTutorialMap);
}
}  // namespace

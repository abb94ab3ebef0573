// From the first picture to the first scene, and on to the next one.
#include <unistd.h>

#include <cmath>
#include <filesystem>

#include "ads/AdsController.h"
#include "boot/EasyDownloaderExample.h"
#include "boot/PlayersLanguage.h"
#include "boot/TermsAndPolicyController.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/SettingsList.h"
#include "core/storage/GameDatabase.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/time/Time.h"
#include "engine/touch/Touch.h"
#include "map/Promotion.h"
#include "online/APIServerHandler.h"
#include "online/DataCloudController.h"
#include "settings/LanguageFlags.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"
#include "tests/online/PretendLine.h"
#include "ui/localisation/Languages.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/LoadingAnimation.h"

namespace {
// Besides these three no scene is registered, so a number such as 99 leads nowhere.
constexpr int kBoot = 0;
constexpr int kMap = 2;
constexpr int kFirstKitchen = 3;

// Sets up just enough of the game to walk from the boot scene to the next ones: plain scenes, the
// loading screen and the built assets. Scenes, templates, services and callbacks are shared by the
// whole process, so they are cleared before and after each test.
class StartTest : public NewPlayer {
protected:
    StartTest() {
        Forget();
        Files::SetAssets(kBuiltAssets);
        Scenes::Register({.number = kBoot, .name = "boot", .drawing = "", .behave = [](Object& canvas) {
                              canvas.AddChild("Start").Add<EasyDownloaderExample>();
                          }});
        // These scenes hold nothing but a SceneHandle, as the tests only ask which scene is the
        // current one.
        for (const int place : {kMap, kFirstKitchen})
            Scenes::Register({place, std::to_string(place), "", [](Object& canvas) { canvas.Add<SceneHandle>(); }});
        Template::Register({"Prefab/loading", "", [](Object& screen) { screen.Add<LoadingAnimation>(); }});
        // Ties leaving a scene to the loading screen, so that OnLoadNextScene in the tests goes
        // through the bar as in the game.
        GameSupportUI::sceneIsLeft.Listen([](int scene) { LoadingAnimation::Open(scene); });
    }
    ~StartTest() override {
        Forget();
        Files::SetAssets({});
        // Tests plug in their own service or callback. Left in place, it would hold up the start
        // in the next test.
        Downloads::service = nullptr;
        APIServerHandler::callBackDataAction = {};
        HaveCopy(0);
    }

    static void Forget() {
        Stage::Clear();
        Scenes::ForgetAll();
        Template::ForgetAll();
        GameSupportUI::chooseScene = {};
        // One test stops the time with 0, which must not reach the next one.
        Time::scale = 1;
    }
    // Lets the game run in steps of a tenth of a second, so Run(0.2f) takes two steps. Rounding
    // keeps a small error in the product from costing a step.
    static void Run(float seconds) {
        for (auto steps = std::lround(seconds * 10); steps > 0; --steps) {
            Scenes::Step();
            Stage::Step(0.1f);
        }
    }
    // With 0 there is no copy on the cloud. The record is still filled in, but isDataOnCloud tells
    // that it doesn't count.
    static void HaveCopy(int levels) {
        DataCloudController::isDataOnCloud = levels > 0 ? 1 : 0;
        DataCloudController::cloud_playerGameData.emplace().completedLevels = levels;
    }
    static int SceneAfterStart() {
        Scenes::Enter(kBoot);
        Run(3);  // there is nothing to wait for
        return Scenes::Current();
    }

    Log::Listener log;  // the tests' texts and pictures are missing
};

TEST_F(StartTest, NewPlayersCookAndReturningOnesSeeTheMap) {
    // The map is for those who have level 2 open, have learnt the first restaurant, or have at
    // least two levels in their copy on the cloud. A first lesson that was begun, or one level won
    // elsewhere, still leads to the kitchen.
    const struct {
        const char* who;
        std::function<void()> past;
        int scene;
    } cases[] = {
        {"new", [] {}, kFirstKitchen},
        {"gave up in the first lesson", [] { Preferences::SetInt("FirstInteraction", 1); }, kFirstKitchen},
        {"won a level", [] { GameConstan::SetLevelOpen(2); }, kMap},
        {"learnt to cook", [] { GameConstan::Learn(Restaurants.front()); }, kMap},
        {"won a single level elsewhere", [] { HaveCopy(1); }, kFirstKitchen},
        {"played elsewhere", [] { HaveCopy(2); }, kMap},
    };
    // This folder is never created, so the same cases also have to work out without a single
    // asset.
    const std::filesystem::path nothing =
        std::filesystem::temp_directory_path() / ("start-test-" + std::to_string(getpid()));
    for (const std::filesystem::path& assets : {kBuiltAssets, nothing}) {
        Files::SetAssets(assets);
        for (const auto& [who, past, scene] : cases) {
            // Everything is wiped before past() runs, or else its traces would be wiped too and
            // each case would be a new player.
            HaveCopy(0);
            Preferences::DeleteAll();
            Pen<GameSettingRecord> = {};
            Stage::Clear();
            past();
            EXPECT_EQ(SceneAfterStart(), scene) << who << ", with " << assets;
            // A start into the kitchen loads level 1, while on the way to the map the wiped record
            // keeps its 0.
            EXPECT_EQ(GameSetting.Num_Levels, scene == kFirstKitchen ? 1 : 0) << who;
            EXPECT_EQ(Preferences::GetInt("FirstInteraction"), 1) << who;
        }
    }
}

TEST_F(StartTest, NobodyPlaysBeforeAgreeingAndNobodyIsAskedTwice) {
    // The Ref turns empty once the popup is gone, so it tells both that the question was asked and
    // that it was taken away.
    Ref<TermsAndPolicyController> terms;
    // Only this test registers the popup. In the others there is none to show, and the start goes
    // on without a question.
    Template::Register(
        {"Prefab/TermsAndPolicy", "", [&](Object& popup) { terms = popup.Add<TermsAndPolicyController>(); }});
    EXPECT_EQ(SceneAfterStart(), kBoot);
    ASSERT_TRUE(terms);
    EXPECT_FALSE(Preferences::HasKey("FirstInteraction"));
    // The second tap stands for an impatient finger and must change nothing.
    terms->AcceptTermAndPolicyButton();
    terms->AcceptTermAndPolicyButton();
    Run(2);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);
    EXPECT_FALSE(terms);

    // The stage is cleared but the preferences stay, so the agreement has to be found there. terms
    // would be filled again if the popup were built once more.
    Stage::Clear();
    EXPECT_EQ(SceneAfterStart(), kFirstKitchen);
    EXPECT_FALSE(terms);
}

TEST_F(StartTest, AQuestionOfTheAccountComesFirstAndItsAnswerLeadsOn) {
    GameConstan::SetLevelOpen(30);
    PlayerProgress::street = GameSupport::CAKE_SHOP;
    bool isAsked = false;
    // Having this callback is enough to hold the start: it is called, and the boot scene stays
    // until somebody asks for a scene.
    APIServerHandler::callBackDataAction = [&] { isAsked = true; };
    EXPECT_EQ(SceneAfterStart(), kBoot);
    EXPECT_TRUE(isAsked);
    // The answer asks for the map itself, here twice, and the player still arrives there once.
    GameSupportUI::OnLoadNextScene(kMap);
    GameSupportUI::OnLoadNextScene(kMap);
    Run(1);
    EXPECT_EQ(Scenes::Current(), kMap);
    // The street kept in the player's progress has to be handed on to GameSetting for the map to
    // open at the right place.
    EXPECT_EQ(GameSetting.idRestaurant, GameSupport::CAKE_SHOP);
}

TEST_F(StartTest, TheFirstWishForASceneCountsAndItsTimeRuns) {
    Scenes::Enter(kMap);
    Run(0.2f);
    // A game on pause leaves the time at 0. The bar has to move all the same, and the new scene
    // has to find the time running at 1 again.
    Time::scale = 0;
    GameSupportUI::OnLoadNextScene(kFirstKitchen);
    GameSupportUI::OnLoadNextScene(kMap);
    EXPECT_TRUE(LoadingAnimation::loadingScene);
    Run(1);
    // One second into the bar, a further wish is dropped just as the one right after the first
    // was.
    GameSupportUI::OnLoadNextScene(kMap);
    EXPECT_EQ(Scenes::Current(), kMap) << "the bar takes its two seconds";
    Run(1.5f);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);
    EXPECT_EQ(Time::scale, 1);
    EXPECT_FALSE(LoadingAnimation::loadingScene);
    Run(0.5f);
    EXPECT_FALSE(Stage::FindComponent<LoadingAnimation>()) << "it has opened onto the new scene";
}

TEST_F(StartTest, WhoeverTapsOrComesBackDoesNotWaitForTheBar) {
    Scenes::Enter(kMap);
    Run(0.2f);
    GameSupportUI::OnLoadNextScene(kFirstKitchen);
    Run(0.5f);
    LoadingAnimation* loading = Stage::FindComponent<LoadingAnimation>();
    // Half a second has passed, and 0.3 more are enough after the taps, well below the bar's two
    // seconds. More than one tap must do no harm.
    for (int tap = 0; tap < 3; ++tap) loading->OnPress({});
    Run(0.3f);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);

    GameSupportUI::OnLoadNextScene(kMap);
    Run(0.5f);
    loading = Stage::FindComponent<LoadingAnimation>();
    // The player leaves the game and comes back, which cuts the wait short like a tap: 0.5 + 0.2
    // seconds instead of two.
    for (const bool away : {true, false}) loading->OnAway(away);
    Run(0.2f);
    EXPECT_EQ(Scenes::Current(), kMap);
    EXPECT_TRUE(Stage::FindComponent<LoadingAnimation>()) << "the player still sees it open";
}

TEST_F(StartTest, ASceneThatDoesNotExistLeavesThePlayerWhereTheyAre) {
    Scenes::Enter(kMap);
    Run(0.2f);
    // loadingScene has to be false again after the failed wish. If it stayed true, the wish for
    // the kitchen below would be dropped as a second one.
    GameSupportUI::OnLoadNextScene(99);
    Run(0.3f);
    EXPECT_FALSE(LoadingAnimation::loadingScene);
    GameSupportUI::OnLoadNextScene(kFirstKitchen);
    Run(2.5f);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);
}

TEST_F(StartTest, WhoeverHasLostAndTriesAgainDoesNotWaitForTheBar) {
    Scenes::Enter(kMap);
    Run(0.2f);
    // With isAnotherTry half a second is enough for a change that otherwise takes the full bar.
    GameSupportUI::OnLoadNextScene(kFirstKitchen, {.levelScroll = 1, .isAnotherTry = true});
    Run(0.5f);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);
}

// Keeps the answer instead of giving it, so an advertisement lasts until the test calls ends, or
// for ever if it doesn't. Before the first Show, ends is empty.
struct Cinema final : AdsController {
    void Show(Answer<bool> isWatched) override { ends = std::move(isWatched); }
    Answer<bool> ends;
};

TEST_F(StartTest, AdvertisementsSpareBeginnersAndBuyers) {
    AdsController::service = std::make_shared<Cinema>();
    // Level 4 is still too early, level 5 gets one, and at the same level somebody who has bought
    // something gets none.
    for (const auto& [level, bought, comes] : {std::tuple(4, 0, false), {5, 0, true}, {5, 1, false}}) {
        GameConstan::SetLevelOpen(level);
        AdsController::sparesBuyer = bought;
        // Moves the clock far enough that the pause between two advertisements can't be the reason
        // for a false.
        Time::real += 100;
        // This only asks for an advertisement. Whether one really starts is what Begin returns.
        AdsController::ShowAdIntertitial();
        EXPECT_EQ(AdsController::Begin(Stage::Scene().AddChild().Add<SceneHandle>(), [] {}), comes) << level;
    }
    AdsController::sparesBuyer = false;
    Time::real += 100;
    AdsController::ShowAdIntertitial();
    // Comes after the request on purpose: a purchase also has to cancel what is already waiting to
    // be shown.
    AdsController::SpareBuyer();
    EXPECT_FALSE(AdsController::Begin(Stage::Scene().AddChild().Add<SceneHandle>(), [] {}))
        << "it was asked for before";
    AdsController::service = nullptr;
}

TEST_F(StartTest, AnAdvertisementHoldsTheNextSceneAndTheOneAfterComesWithout) {
    const auto cinema = std::make_shared<Cinema>();
    Scenes::Enter(kMap);
    Run(0.2f);
    // Asked for while there is no service. Plugging one in on the next line must not bring the old
    // request back to life.
    AdsController::ShowInterTransferScene();
    AdsController::service = cinema;
    GameSupportUI::OnLoadNextScene(kFirstKitchen);
    Run(3);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen) << "nobody was there when it was asked for";

    AdsController::ShowInterTransferScene();
    GameSupportUI::OnLoadNextScene(kMap);
    // Five seconds are more than the bar needs, so it is the open advertisement that still holds
    // the kitchen in place.
    Run(5);
    ASSERT_TRUE(cinema->ends);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);
    // Even the answer false, for one not watched to its end, lets the scene change go on.
    cinema->ends(false);
    Run(3);
    EXPECT_EQ(Scenes::Current(), kMap);

    // No time was added since the last advertisement, so this request is passed over and the scene
    // comes within the usual three seconds.
    AdsController::ShowInterTransferScene();
    GameSupportUI::OnLoadNextScene(kFirstKitchen);
    Run(3);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);

    Time::real += 100;
    AdsController::ShowInterTransferScene();
    GameSupportUI::OnLoadNextScene(kMap);
    // This time ends isn't called. After 100 seconds the scene is still held, and after 125 it has
    // been let go, so the limit lies in between.
    Run(100);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);
    Run(25);
    EXPECT_EQ(Scenes::Current(), kMap) << "one that never ends holds nobody for good";
    AdsController::service = nullptr;
}

TEST_F(StartTest, WhateverWasFetchedIsUsedAndEndsTheWait) {
    PretendLine& line = PretendLine::PlugIn();
    PlayerProgress::isInTodaysOrder = true;
    Scenes::Enter(kBoot);
    // The files are asked for one after another, and each Bring answers the question that is open.
    // The start has to stay in the boot scene until the third has come, which line.asked confirms
    // along with the order.
    for (const char* file : {"/new/numbers.db", "/new/promotion.db", "/new/settings.plist"}) {
        Run(2);
        EXPECT_EQ(Scenes::Current(), kBoot);
        line.Bring(file);
    }
    Run(1);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);
    EXPECT_EQ(line.asked, "numbers promotion settings ");
    EXPECT_EQ(GameDatabase::fetched.Get(), "/new/numbers.db");
    EXPECT_EQ(Promotion::fetched.Get(), "/new/promotion.db");
    EXPECT_EQ(SettingsList::fetched.Get(), "/new/settings.plist");

    // While a service is there, the fetched files are kept. Only without one are they forgotten,
    // and the shipped ones count again.
    ContentSteps::ForgetFetched();
    EXPECT_TRUE(SettingsList::fetched.IsThere());
    Downloads::service = nullptr;
    ContentSteps::ForgetFetched();
    EXPECT_FALSE(SettingsList::fetched.IsThere()) << "nobody keeps it new any more";
}

TEST_F(StartTest, AFetchThatFailsOrTakesTooLongEndsTheWaitToo) {
    PretendLine& line = PretendLine::PlugIn();
    Scenes::Enter(kBoot);
    Run(8);
    ASSERT_EQ(Scenes::Current(), kBoot);
    // An empty path stands for a fetch that failed. It ends the wait at once, without another one
    // for the files that were still to come.
    line.Bring("");
    Run(1.2f);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen);

    // Nothing is brought this time: the start still waits after 9 seconds and has given up after
    // 12.
    Scenes::Enter(kBoot);
    Run(9);
    EXPECT_EQ(Scenes::Current(), kBoot);
    Run(3);
    EXPECT_EQ(Scenes::Current(), kFirstKitchen) << "nobody waits for ever";
    // A file that comes after the start has given up must not be taken into use.
    line.Bring("/new/numbers.db");
    Run(0.2f);
    EXPECT_FALSE(GameDatabase::fetched.IsThere()) << "prices don't change in the middle of the game";
}

TEST_F(StartTest, TheGameSpeaksTheDevicesLanguageUntilThePlayerChooses) {
    // The first part of the device's language decides, so de_AT gives DE. A language the game
    // doesn't have, such as nl, and the plain C both give English. A chosen language goes before
    // the device's, and an unknown choice such as XX gives English, not the German of the device.
    const struct {
        const char* device;
        const char* chosen;
        const char* code;
        int id;
    } cases[] = {
        {"de_AT.UTF-8", "", "DE", 1}, {"zh_TW", "", "CN", 2},   {"pt_BR", "", "PT", 8},   {"nl_NL", "", "EN", 0},
        {"C", "", "EN", 0},           {"de_DE", "RU", "RU", 9}, {"de_DE", "XX", "EN", 0},
    };
    for (const auto& [device, chosen, code, id] : cases) {
        setenv("LANG", device, 1);
        // Taken away so that a setting of the machine that runs the tests can't have a say.
        unsetenv("LANGUAGE");
        Preferences::DeleteAll();
        // Set only when there is a choice, so the other cases really start with none stored.
        if (*chosen) GameSupport::playersLanguage = chosen;
        SpeakPlayersLanguage();
        EXPECT_EQ(LocalizationText::GetLanguage(), code) << device;
        EXPECT_EQ(LanguageFlags::idCountry.Get(), id);
    }
    // Environment and language belong to the whole process, so later tests would otherwise inherit
    // those of the last case.
    unsetenv("LANG");
    LocalizationText::Language("EN");
}
}  // namespace

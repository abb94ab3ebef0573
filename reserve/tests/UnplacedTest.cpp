// Buttons, sounds and questions that no screen of this build has a place for.
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "map/Promotion.h"
#include "numbers/EconomyReader.h"
#include "reserve/FreeCoinGem.h"
#include "reserve/GlobalStorage.h"
#include "reserve/LocalizationUpdateComponentText.h"
#include "reserve/OldMap.h"
#include "reserve/OldMapButtons.h"
#include "reserve/OldMapLessons.h"
#include "reserve/SingleReads.h"
#include "reserve/SpareCopies.h"
#include "reserve/SpareMapControls.h"
#include "reserve/SpareSounds.h"
#include "reserve/UICurrencyConverter.h"
#include "reserve/Uploads.h"
#include "tests/map/World.h"

namespace {
using UnplacedTest = World;

TEST_F(UnplacedTest, APromotionThatIsClaimedDirectlyPaysOnce) {
    Arrive();
    Promotion::ShowPopupPromote({}, "spring");
    // The second tap must add nothing, so 300 coins and 8 gems are expected below, not 600 and 16.
    for (int tap = 0; tap < 2; ++tap) SpareMapControls::AddCoinGems(300, 8);
    Run(1);
    EXPECT_EQ(GameConstan::GetCoin(), 300);
    EXPECT_EQ(GameConstan::GetGem(), 8);
    // The claim is remembered by the promotion's name, so "spring" can't be had again by the usual
    // way either.
    EXPECT_FALSE(Promotion::CheckAndUpdatePromoReward({}, "spring"));
}

TEST_F(UnplacedTest, TheOldGateCountsStarsAndItsLessonOpensTheFirstCard) {
    // No scene holds this gate, so the test builds it and fills in the parts that UpdateText
    // writes to or shows.
    auto& gate = Stage::Scene().AddChild().Add<UnlockLevel>();
    gate.idRestaurant = 3;
    gate.numStardUnlock = 45;
    gate.txtCard = gate.object.AddChild().Add<Text>();
    gate.animationFlight = gate.object.AddChild();
    gate.animationFlight->Hide();
    GameConstan::SetlevelUnlock(40);
    GameConstan::SetLevelOpen(41);
    // One star below the goal and then exactly the goal: the flight may appear only at 45.
    for (const int stars : {44, 45}) {
        // Purse::Change takes a difference, not a total, so what the player already has is
        // subtracted. The second round therefore adds a single star.
        Purse::Change({.stars = stars - GameConstan::GetStar()}, Why::Makers);
        gate.UpdateText();
        EXPECT_EQ(gate.txtCard->Shown(), fmt::format("{}/45", stars));
        EXPECT_EQ(gate.animationFlight->IsShown(), stars == 45);
    }

    GameConstan::SetlevelUnlock(5);
    Stage::Scene().AddChild().Add<TutorialUnlockLevel>().ClickButton();
    // The key is the lasting trace of the lesson's click, so the test looks for it rather than for
    // anything on the screen.
    EXPECT_TRUE(Preferences::HasKey("TutorialCard"));
}

TEST_F(UnplacedTest, TheOldStripCoversTheWayToTheNewestRestaurant) {
    auto& strip = Stage::Scene().AddChild().Add<OldStrip>();
    // ClickButtonNewRes works on these two parts. The blue cover is hidden first, so that finding
    // it shown later proves that the click brought it up.
    for (Ref<Object>* part : {&strip.GridMap, &strip.bgBlue}) *part = strip.object.AddChild();
    strip.bgBlue->Hide();
    strip.ClickButtonNewRes();
    Run(1);
    // After one second the strip has moved far to the left and is still covered. The cover goes
    // only in the second after that.
    EXPECT_LT(strip.GridMap->position.x, -5900);
    EXPECT_TRUE(strip.bgBlue->IsShown());
    Run(1);
    EXPECT_FALSE(strip.bgBlue->IsShown());
}

TEST_F(UnplacedTest, AUsedRowComesBackAndTheTeaserClosesWithoutItsLink) {
    Arrive();
    Object& canvas = *Stage::Find("Canvas");
    Object& go = *Find("btnGo", Template::Find("Prefab/FreeCoinGem")->Copy(canvas));
    // The row is used up and then given back. Both signs of use must be undone: the button takes
    // taps again and the check mark is hidden.
    FreeCoinGem::DisableButton(go);
    FreeCoinGem::EnableButton(go);
    EXPECT_TRUE(go.Get<Button>()->interactable && !go["Checkmark"].IsShown());

    Object& popup = canvas.AddChild();
    // The popup is put together by hand, with its two parts under these names.
    for (const char* part : {"imgBlack", "panelObject"}) popup.AddChild(part);
    const Ref<CommingSoon> soon = popup.Add<CommingSoon>();
    soon->Click_closeBTN();
    Run(1);
    // A Ref turns false once what it refers to is gone, so this shows that the popup has removed
    // itself within the second.
    EXPECT_FALSE(soon);
}

TEST_F(UnplacedTest, ProgressIsJudgedByLevelsAndStars) {
    // The limit lies between these two: level 10 isn't enough, level 11 is.
    for (const int level : {10, 11}) {
        GameConstan::SetLevelOpen(level);
        EXPECT_EQ(SpareCopies::PushCloudSyn(), level == 11);
    }
    for (int level = 1; level <= 15; ++level) {
        // The check comes before the stars of this round are set, so it covers 0 to 14 finished
        // levels. Only the fifteenth makes the restaurant complete, as the line after the loop
        // expects.
        EXPECT_FALSE(SupportEndless::GetStarRestaurant(0)) << level;
        LevelStars::Set(level, 3);
    }
    EXPECT_TRUE(SupportEndless::GetStarRestaurant(0));
    // The stars of levels 1 to 15 mustn't count for another restaurant.
    EXPECT_FALSE(SupportEndless::GetStarRestaurant(9));
}

TEST_F(UnplacedTest, SingleAnswersComeFromTheDatabaseAndTheSave) {
    // The numbers are loaded first, because the exchange rate is compared with the one in
    // GameSetting.
    EconomyReader::LoadAll();
    EXPECT_EQ(UICurrencyConverter::OnGetExchangeRate(), GameSetting.exchangeRate);
    SingleReads::isSaveSomeThing("Mission_first");
    // The key is saved with its own name as the value.
    EXPECT_EQ(Preferences::GetString("Mission_first"), "Mission_first");
    EXPECT_EQ(SingleReads::language(), "EN");
    auto& words = Stage::Scene().AddChild().Add<Text>();
    LocalizationUpdateComponentText::SetTextItem(&words, "later");
    EXPECT_EQ(words.Shown(), LocalizationText::GetText("later"));
}

TEST_F(UnplacedTest, TheGamesOwnValuesLieBesideTheUsers) {
    // Both kinds of value use the same key throughout, so any mixing of the two would show. The
    // global one still reads 0 after the user's was set to 5.
    GlobalStorage::SetInt("highScoreLevel3", 5);
    EXPECT_EQ(GlobalStorage::GetGlobalInt("highScoreLevel3"), 0);
    GlobalStorage::SetGlobalInt("highScoreLevel3", 7);
    EXPECT_EQ(GlobalStorage::GetGlobalInt("highScoreLevel3"), 7);
    EXPECT_EQ(GlobalStorage::GetInt("highScoreLevel3"), 5);
    // Deleting the global value leaves the user's in place.
    GlobalStorage::DeleteGlobalKey("highScoreLevel3");
    EXPECT_FALSE(GlobalStorage::HasGlobalKey("highScoreLevel3"));
    EXPECT_TRUE(GlobalStorage::HasKey("highScoreLevel3"));
    // Unlike DeleteGlobalKey, this clears the user's values too.
    GlobalStorage::DeleteGlobalAll();
    EXPECT_FALSE(GlobalStorage::HasKey("highScoreLevel3"));
}

TEST_F(UnplacedTest, AFileIsSentUnlessAnotherIsOnItsWay) {
    // Writes down what it is asked to send, in one line for each letter, so that address, folder,
    // name and content are checked together.
    struct Office final : Uploads {
        bool isBusy = false;
        std::vector<std::string> letters;
        bool IsBusy() const override { return isBusy; }
        void Send(const std::string& bytes, const std::string& fileName, const std::string& toAddress,
                  const std::string& toFolder) override {
            letters.push_back(fmt::format("{}/{}/{}: {}", toAddress, toFolder, fileName, bytes));
        }
    };
    // This comes before the office is in place, so it must pass quietly and leave no letter
    // behind.
    Uploads::UploadFile("nobody", "takes.it");
    const auto office = std::make_shared<Office>();
    Uploads::service = office;
    Uploads::address = "makers";
    Uploads::folder = "saves";
    // The same file is offered twice, first to an idle office and then to a busy one. Only the
    // first may become a letter.
    for (const bool isBusy : {false, true}) {
        office->isBusy = isBusy;
        Uploads::UploadFile("abc", "one.txt");
    }
    // Listening begins after the sends above, so the one message counted below comes from the path
    // that leads to no file.
    const Log::Listener log;
    Uploads::UploadFile(std::filesystem::path("nowhere.txt"));
    // The service is static, so it is taken away again before the checks and doesn't reach another
    // test.
    Uploads::service = nullptr;
    EXPECT_EQ(office->letters, std::vector<std::string>{"makers/saves/one.txt: abc"});
    EXPECT_EQ(log.messages.size(), 1u);
}

TEST_F(UnplacedTest, ABurningPanIsHeardOnceOnItsOwnVoice) {
    Object& pan = Stage::Scene().AddChild();
    SpareSounds::PlayLoopSound(pan, "meat_burn");
    ASSERT_TRUE(pan.Get<AudioSource>());
    // In spite of the function's name the sound ends: its source must vanish from the pan within
    // 20 seconds. The result is ignored here because the next line checks the same thing.
    RunUntil([&pan] { return !pan.Get<AudioSource>(); }, 20);
    EXPECT_FALSE(pan.Get<AudioSource>());
}

TEST_F(UnplacedTest, EachSpareSoundHasARecording) {
    for (const auto play : {SpareSounds::SoundFoodClick, SpareSounds::Sound_BuyTime}) {
        // A new listener for each sound keeps the messages of one from being blamed on the other.
        const Log::Listener log;
        play();
        // The part after << is evaluated only when the check fails, so front() is never called on
        // an empty list.
        EXPECT_TRUE(log.messages.empty()) << log.messages.front();
    }
}
}  // namespace

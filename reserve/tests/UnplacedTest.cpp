// Buttons, sounds and questions that no screen of this build has a place for.
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "map/Promotion.h"
#include "numbers/EconomyReader.h"
#include "reserve/FreeCoinGem.h"
#include "reserve/LocalizationUpdateComponentText.h"
#include "reserve/OldMap.h"
#include "reserve/OldMapButtons.h"
#include "reserve/OldMapLessons.h"
#include "reserve/SingleReads.h"
#include "reserve/SpareCopies.h"
#include "reserve/SpareMapControls.h"
#include "reserve/SpareSounds.h"
#include "reserve/UICurrencyConverter.h"
#include "tests/map/World.h"

namespace {
using UnplacedTest = World;

TEST_F(UnplacedTest, APromotionThatIsClaimedDirectlyPaysOnce) {
    Arrive();
    Promotion::ShowPopupPromote({}, "spring");
    for (int tap = 0; tap < 2; ++tap) SpareMapControls::AddCoinGems(300, 8);
    Run(1);
    EXPECT_EQ(GameConstan::GetCoin(), 300);
    EXPECT_EQ(GameConstan::GetGem(), 8);
    EXPECT_FALSE(Promotion::CheckAndUpdatePromoReward({}, "spring"));
}

TEST_F(UnplacedTest, TheOldGateCountsStarsAndItsLessonOpensTheFirstCard) {
    auto& gate = Stage::Scene().AddChild().Add<UnlockLevel>();
    gate.idRestaurant = 3;
    gate.numStardUnlock = 45;
    gate.txtCard = gate.object.AddChild().Add<Text>();
    gate.animationFlight = gate.object.AddChild();
    gate.animationFlight->Hide();
    GameConstan::SetlevelUnlock(40);
    GameConstan::SetLevelOpen(41);
    for (const int stars : {44, 45}) {
        Purse::Change({.stars = stars - GameConstan::GetStar()}, Why::Makers);
        gate.UpdateText();
        EXPECT_EQ(gate.txtCard->Shown(), fmt::format("{}/45", stars));
        EXPECT_EQ(gate.animationFlight->IsShown(), stars == 45);
    }

    GameConstan::SetlevelUnlock(5);
    Stage::Scene().AddChild().Add<TutorialUnlockLevel>().ClickButton();
    EXPECT_TRUE(Preferences::HasKey("TutorialCard"));
}

TEST_F(UnplacedTest, TheOldStripCoversTheWayToTheNewestRestaurant) {
    auto& strip = Stage::Scene().AddChild().Add<OldStrip>();
    for (Ref<Object>* part : {&strip.GridMap, &strip.bgBlue}) *part = strip.object.AddChild();
    strip.bgBlue->Hide();
    strip.ClickButtonNewRes();
    Run(1);
    EXPECT_LT(strip.GridMap->position.x, -5900);
    EXPECT_TRUE(strip.bgBlue->IsShown());
    Run(1);
    EXPECT_FALSE(strip.bgBlue->IsShown());
}

TEST_F(UnplacedTest, AUsedRowComesBackAndTheTeaserClosesWithoutItsLink) {
    Arrive();
    Object& canvas = *Stage::Find("Canvas");
    Object& go = *Find("btnGo", Template::Find("Prefab/FreeCoinGem")->Copy(canvas));
    FreeCoinGem::DisableButton(go);
    FreeCoinGem::EnableButton(go);
    EXPECT_TRUE(go.Get<Button>()->interactable && !go["Checkmark"].IsShown());

    Object& popup = canvas.AddChild();
    for (const char* part : {"imgBlack", "panelObject"}) popup.AddChild(part);
    const Ref<CommingSoon> soon = popup.Add<CommingSoon>();
    soon->Click_closeBTN();
    Run(1);
    EXPECT_FALSE(soon);
}

TEST_F(UnplacedTest, ProgressIsJudgedByLevelsAndStars) {
    for (const int level : {10, 11}) {
        GameConstan::SetLevelOpen(level);
        EXPECT_EQ(SpareCopies::PushCloudSyn(), level == 11);
    }
    for (int level = 1; level <= 15; ++level) {
        EXPECT_FALSE(SupportEndless::GetStarRestaurant(0)) << level;
        LevelStars::Set(level, 3);
    }
    EXPECT_TRUE(SupportEndless::GetStarRestaurant(0));
    EXPECT_FALSE(SupportEndless::GetStarRestaurant(9));
}

TEST_F(UnplacedTest, SingleAnswersComeFromTheDatabaseAndTheSave) {
    EconomyReader::LoadAll();
    EXPECT_EQ(UICurrencyConverter::OnGetExchangeRate(), GameSetting.exchangeRate);
    SingleReads::isSaveSomeThing("Mission_first");
    EXPECT_EQ(Preferences::GetString("Mission_first"), "Mission_first");
    EXPECT_EQ(SingleReads::language(), "EN");
    auto& words = Stage::Scene().AddChild().Add<Text>();
    LocalizationUpdateComponentText::SetTextItem(&words, "later");
    EXPECT_EQ(words.Shown(), LocalizationText::GetText("later"));
}

TEST_F(UnplacedTest, EachSpareSoundHasARecording) {
    for (const auto play : {SpareSounds::SoundFoodClick, SpareSounds::Sound_BuyTime}) {
        const Log::Listener log;
        play();
        EXPECT_TRUE(log.messages.empty()) << log.messages.front();
    }
}
}  // namespace

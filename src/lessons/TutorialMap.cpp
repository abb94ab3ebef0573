#include "lessons/TutorialMap.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/CupcakeManage.h"
#include "boosters/PreLevelBoost.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/state/MapReturn.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "endless/EndlessMapControl.h"
#include "endless/PopupGoalEndless.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "events/gifts/Rating.h"
#include "events/wheel/WheelScene.h"
#include "lessons/MapPanel.h"
#include "lessons/Teacher.h"
#include "level/Tonight.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/Mapcontenner.h"
#include "map/ScrollNavication.h"
#include "map/UnlockRestaurant.h"
#include "store/ShopManager.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/UIManager.h"

namespace {
bool IsInFirstStreet(int step) {
    constexpr int kThere[] = {MapStep::MoreStars,   MapStep::StarsForTheGate,  MapStep::BackToLevelOne,
                              MapStep::MissingStar, MapStep::ToNextRestaurant, MapStep::NightHouse};
    return std::ranges::find(kThere, step) != std::end(kThere);
}
bool IsFirstStreetShown() { return GridMapControl::instance && GridMapControl::instance->ButtonOf(1); }

// A thing moves along while the screen that holds it pops open.
bool IsStill(const Object* thing) {
    for (; thing; thing = thing->Parent())
        if (Tween::IsRunning(*thing, Tween::Size)) return false;
    return true;
}

// False: the player has no heart to play the level with.
bool OpenLevel(int level) {
    if (DragSelectLevel* button = GridMapControl::instance->ButtonOf(level)) button->AutoClickLevel();
    return LevelScreen::instance && LevelScreen::instance->object.IsShown();
}

}  // namespace

bool TutorialMap::SetStep(int number) {
    const MapPanel* step = MapPanel::Of(number);
    if (!step) return false;
    currentStep = number;
    isTutorialMap = true;
    if (step->opensLevel && !OpenLevel(step->opensLevel())) {
        Leave();
        return false;
    }
    object.Show();
    object.ToFront();
    Explain();
    return true;
}

// If the player left this lesson for the upgrades, it goes on where it stood. The free booster of its first step is
// switched on again.
bool TutorialMap::Begin(int step) {
    const std::optional<int> left = std::exchange(*leftForUpgrades_, {});
    const MapPanel* first = MapPanel::Of(step);
    for (const MapPanel* later = first; left && later; later = MapPanel::Of(later->next)) {
        if (later->number != *left) continue;
        const bool isShown = SetStep(*left);
        After(0, [first] { ClickUsedBoost(*first->takes); });  // once the level's screen has laid out its boosters
        return isShown;
    }
    return SetStep(step);
}

Task TutorialMap::Explain() {
    const MapPanel* step = MapPanel::Of(currentStep);
    auto& cook = *object.Get<Teacher>();
    cook.Wait();
    cook.FallSilent();
    if (ShopManager::intance) co_await Until([] { return !ShopManager::intance; });  // the store would hide the cook
    if (IsInFirstStreet(step->number) && !IsFirstStreetShown()) co_await GoToFirstStreet();
    const Ref<Object> lit = step->lit();
    if (lit && lit->GetAbove<GridMapControl>())
        co_await RealSeconds(MapPanel::kScroll);  // the street brings it into sight
    co_await Until([lit] { return IsStill(lit.Get()); });
    if (!isTutorialMap || currentStep != step->number) co_return;

    cook.Show(PanelFor(*step, lit));
    if (step->pays) step->pays(object["Cook"]);
    if (step->event) QuenorAnalyticsManager::tutorial(step->event);
}

Task TutorialMap::GoToFirstStreet() {
    co_await Until([] { return !Mapcontenner::intane->IsOnTheWay(); });
    Mapcontenner::intane->ScrollToRestaurant(Restaurants.front().id);
    co_await Until(IsFirstStreetShown);
    co_await RealSeconds(MapPanel::kScroll);
}

Teacher::Panel TutorialMap::PanelFor(const MapPanel& step, const Ref<Object>& lit) {
    const std::string words = fmt::format("Tutorial10{:02}", step.number);
    Teacher::Panel panel{.words = words, .lit = {lit}, .hasHand = step.hasHand, .hasOk = !step.hasHand};
    if (step.AwaitsAnswer()) panel.answers = object["Bubble/Answers"];
    else panel.onward = [this, &step] { step.GoOn(*this); };
    if (step.numberInWords) panel.said = LocalizationText::Format(words, step.numberInWords());
    if (step.moreWords)
        panel.said = LocalizationText::GetText(words) + "\n" + LocalizationText::GetText(step.moreWords);
    if (step.letsShop && LevelScreen::instance->HasUpgradeMark())
        panel.byway = {LevelScreen::instance->btnUpgrade, [this] { LookAtUpgrades(); }};
    if (step.spokenOf) std::ranges::copy(step.spokenOf(), std::back_inserter(panel.lit));
    panel.inTheWay = step.InTheWay(lit);
    if (step.where == MapPanel::InColumn) panel.where = Teacher::Panel::InColumn;
    else if (step.where != MapPanel::Anywhere) panel.where = Teacher::Panel::AbovePanel;
    panel.isFramed = lit && lit->GetAbove<PreLevelBoost>();
    return panel;
}

void TutorialMap::Leave() {
    LowerFlags();
    // Taps that went on through the cook's last words don't press "Play" under them.
    if (LevelScreen::instance && LevelScreen::instance->object.IsShown())
        Earplug::PutIn(LevelScreen::instance->object).TakeOutAfter(Calm::kWindow);
    // The next lesson may have to wait for its screen, and must not show this one's words meanwhile.
    object.Get<Teacher>()->FallSilent();
    object.Hide();
}

// The shop of upgrades raises its own flag again when it has something to tell.
void TutorialMap::LowerFlags() {
    isTutorialMap = false;
    UpgradeLesson::isTutorial = false;
}

// A player who opens the upgrades needs no lesson about the levels any more.
void TutorialMap::ScreenUpgrade() {
    GameConstan::Learn(Feature::NextLevel);
    LevelScreen::instance->UpgradeScene();
}

void TutorialMap::LookAtUpgrades() {
    leftForUpgrades_ = *currentStep;
    Leave();
    LevelScreen::instance->UpgradeScene();
}

// Decorating is learnt in the diner itself; afterwards the player comes back to this level.
void TutorialMap::LoadDecorateScene1() {
    Leave();
    LevelScreen::instance->LoadDecorateScene();
}

void TutorialMap::FinishTutorial(const Opening& lesson) {
    GameConstan::Learn(lesson);
    Leave();
}

void TutorialMap::ClickUsedBoost(Booster booster) {
    Tonight::Give(booster, true);
    PreLevelBoost& tile = *PreLevelBoost::instance[booster];
    if (!tile.isUsed) tile.ClickUsed();
    LevelScreen::instance->HideRecomentBoost();  // the cook tells it
}

void TutorialMap::ClickNextLevel() { MapReturn::levelIsWanted(PlayersWay::Next()); }

void TutorialMap::ClickStep44() { ScrollNavication::intance->ClickButton(); }

void TutorialMap::CollectFirstLollipops() {
    GameConstan::Learn(Booster::Lollipop);
    if (CupcakeManage::intance) CupcakeManage::intance->ClickBtnCupcake();
    SetStep(MapStep::Lollipops);
}

void TutorialMap::ClickPlay() {
    if (currentStep == MapStep::PlayFastCooking) QuenorAnalyticsManager::tutorial_complete();
    LevelScreen::instance->Play();
}

void TutorialMap::ClickStep22() {
    UnlockRestaurant::ShowUnlockRes(Restaurants[1].id);
    SetStep(MapStep::OpenRestaurant);
}

void TutorialMap::ClickStep23() { UnlockRestaurant::intance->ClickButton(); }

void TutorialMap::onClickSpinButton() {
    Leave();
    WheelScene::instance->spinWheel->Spin();
}

// The player is asked for a rating only once, also without a network: the map's button stays.
void TutorialMap::FinishRating() {
    GameConstan::Learn(Feature::RateLater);
    FinishTutorial(Feature::RatingGift);
}

void TutorialMap::ClickbtnSureStep5() {
    FinishRating();
    Rating::Send();
}

void TutorialMap::ClickbtnLaterStep5() { FinishRating(); }

void TutorialMap::ShowPopupRate() {
    FinishRating();
    SceneHandle::Open("Prefab/Map/PopupRating");
}

void TutorialMap::ClickOpenEndless() {
    EndlessMapControl::instance->ClickEndlessTutorial();
    if (!PopupGoalEndless::instance) return Leave();  // an interrupted night shift is paid first
    SetStep(MapStep::NightPlay);
}

void TutorialMap::ClickPlayEndless() { PopupGoalEndless::instance->PlayEffectUnlock(); }

void TutorialMap::ShowGiftBoxRate() {
    static constexpr ModelReward kThanks{.whisk = 20, .boosters = {{Booster::NoBurning, 3}}};
    const auto goOn = [] {
        if (instance && Rating::MayAsk()) instance->SetStep(MapStep::Rate);
    };
    UIManager::Instance().CreateGiftBoxAutoDestroy(*SceneHandle::live->canvasParent, kThanks, Why::Rating,
                                                   Layer::OverPopup, goOn);
}

#include "lessons/TutorialMap.h"

#include <utility>

#include "boosters/CupcakeManage.h"
#include "boosters/PreLevelBoost.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/state/MapReturn.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "endless/EndlessMapControl.h"
#include "endless/PopupGoalEndless.h"
#include "engine/time/Tween.h"
#include "events/gifts/Rating.h"
#include "events/wheel/WheelScene.h"
#include "lessons/MapLesson.h"
#include "lessons/TutorialUpgrade.h"
#include "level/Tonight.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/MapWindow.h"
#include "map/Mapcontenner.h"
#include "map/ScrollNavication.h"
#include "map/UnlockRestaurant.h"
#include "store/ShopManager.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/UIManager.h"

namespace {
bool IsFirstStreetShown() { return GridMapControl::instance && GridMapControl::instance->ButtonOf(1); }

// Whether the thing stands still. While the screen that holds it pops open, it moves along.
bool IsStill(const Object* thing) {
    for (; thing; thing = thing->Parent())
        if (Tween::IsRunning(*thing, Tween::Size)) return false;
    return true;
}
}  // namespace

TutorialMap::TutorialMap() : Lesson("Tutorial10", MapLesson::Steps()) {}

// If the player left this lesson for the upgrades, it goes on where it stood. The free booster of its first step is
// switched on again.
bool TutorialMap::Begin(int step) {
    const std::optional<int> left = std::exchange(*leftForUpgrades_, {});
    const LessonStep* first = Row(step);
    for (const LessonStep* later = first; left && later; later = Row(later->next)) {
        if (later->number != *left) continue;
        After(0, first->onward);  // once the level's screen has laid out its boosters
        return SetStep(*left);
    }
    return SetStep(step);
}

Task TutorialMap::SayWhenReady(const LessonStep& step) {
    object.ToFront();
    Cook().Wait();
    Cook().FallSilent();
    if (ShopManager::intance) co_await Until([] { return !ShopManager::intance; });  // the store would hide the cook
    const bool isInFirstStreet = MapLesson::With(step.number).begins.place == MapLesson::Moment::FirstStreet;
    if (isInFirstStreet && !IsFirstStreetShown()) co_await GoToFirstStreet();
    const LessonPanel panel = PanelOf(step);
    const Ref<Object> shown = panel.lit.empty() ? nullptr : panel.lit.front();
    if (shown && shown->GetAbove<GridMapControl>())
        co_await RealSeconds(MapWindow::kScroll);  // the street scrolls until the thing is in sight
    co_await Until([shown] { return IsStill(shown.Get()); });
    if (!IsAt(step.number)) co_return;

    Say(panel);
    if (step.number == MapStep::Consolation) TutorialUpgrade::PayConsolation(object["Cook"]);
}

Task TutorialMap::GoToFirstStreet() {
    co_await Until([] { return !Mapcontenner::intane->IsOnTheWay(); });
    Mapcontenner::intane->ScrollToRestaurant(Restaurants.front().id);
    co_await Until(IsFirstStreetShown);
    co_await RealSeconds(MapWindow::kScroll);
}

// Where the hand points there is no OK: the player does the thing itself.
LessonPanel TutorialMap::PanelOf(const LessonStep& step) const {
    LessonPanel panel = Lesson::PanelOf(step);
    const Object* shown = panel.lit.empty() ? nullptr : panel.lit.front().Get();
    panel.hasOk = !step.hasHand || !shown;
    panel.isFramed = shown && shown->GetAbove<PreLevelBoost>();
    if (const auto& screen = LevelScreen::instance)
        panel.inTheWay.insert(panel.inTheWay.end(), {screen->groupRecoment, screen->bubbleRecoment});
    if (step.where != LessonStep::Anywhere) panel.inTheWay.emplace_back(shown->Parent()->Child("Title"));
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
    for (const Feature known : {Feature::ToUpgrades, Feature::NextLevel}) GameConstan::Learn(known);
    instance->Leave();
    LevelScreen::instance->UpgradeScene();
}

void TutorialMap::LookAtUpgrades() {
    leftForUpgrades_ = currentStep;
    instance->Leave();
    LevelScreen::instance->UpgradeScene();
}

// Decorating is learnt in the diner itself; afterwards the player comes back to this level.
void TutorialMap::LoadDecorateScene1() {
    instance->Leave();
    LevelScreen::instance->LoadDecorateScene();
}

void TutorialMap::ClickUsedBoost(Booster booster) {
    Tonight::Give(booster, true);
    PreLevelBoost& tile = LevelScreen::instance->TileOf(booster);
    if (!tile.isUsed()) tile.ClickUsed();
    LevelScreen::instance->HideRecomentBoost();  // the cook says the same
}

void TutorialMap::ClickNextLevel() { MapReturn::levelIsWanted(PlayersWay::Next()); }

void TutorialMap::ClickStep44() { ScrollNavication::intance->ClickButton(); }

void TutorialMap::CollectFirstLollipops() {
    GameConstan::Learn(Booster::Lollipop);
    if (CupcakeManage::intance) CupcakeManage::intance->ClickBtnCupcake();
}

void TutorialMap::ClickPlay() { LevelScreen::instance->Play(); }

void TutorialMap::ClickStep22() { UnlockRestaurant::ShowUnlockRes(Restaurants[1].id); }

void TutorialMap::ClickStep23() { UnlockRestaurant::intance->ClickButton(); }

void TutorialMap::onClickSpinButton() { WheelScene::instance->spinWheel->Spin(); }

// The player is asked for a rating only once, also without a network: the map's button stays.
void TutorialMap::FinishRating() {
    GameConstan::Learn(Feature::RateLater);
    instance->FinishTutorial(Feature::RatingGift);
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
    if (!PopupGoalEndless::instance) instance->Leave();  // an interrupted night shift is paid first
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

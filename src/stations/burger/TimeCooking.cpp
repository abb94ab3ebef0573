/*
 * Answers the stages of cooking on a burger station: it turns, smoulders or burns the patty, fills
 * the glass, plays the sounds and moves the tutorial on. The patty is reached through Pan(), the
 * glass through the DragOderFood above this object. Burnt food can also pause the level and bring
 * up a hint, whose hand passes the tap on to the pan.
 */
#include "stations/burger/TimeCooking.h"

#include "core/GameConstan.h"
#include "core/GameSetting.h"
#include "core/SoundManager.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "level/GameManage.h"
#include "orders/burger/DragOderFood.h"
#include "stations/burger/DragButton.h"
#include "stations/burger/Glass.h"
#include "stations/burger/Patty.h"
#include "stations/common/Toss.h"
#include "ui/tutorials/Hints.h"
#include "ui/tutorials/TutorialController.h"

namespace {
constexpr int kSoda = 8;  // its code

// The pan must have a MeatSpine that carries a Patty.
Patty& PattyIn(Station& pan) { return *pan.object["MeatSpine"].Get<Patty>(); }
}  // namespace

// Points into the pan itself, so the pointer must not outlive it.
bool* TimeCooking::DoneFlag() const { return _foodOption == Sucsage ? &Pan()->SucsageComplete : &Pan()->MeatCompletel; }

float TimeCooking::BurnWindow() const { return GameConstan.TimeBurnItemBurger; }
bool TimeCooking::IsLesson() const { return TutorialController::isTutorial; }

void TimeCooking::WhenCooked() {
    PattyIn(*Pan()).Turn();
    if (TutorialController::isTutorial) TutorialController::instance->SetStep(3);
    PlaySoundOf(&SoundManager::Sound_Meat_Done);
}

void TimeCooking::WhenBurning(float seconds) { PattyIn(*Pan()).Smoulder(seconds); }

void TimeCooking::WhenBurnt() {
    CallTutorialBurn();
    PattyIn(*Pan()).Burn();
    PlaySoundOf(&SoundManager::Sound_Meat_Burn);
}

void TimeCooking::FillGlass() {
    auto& glass = *object.GetAbove<DragOderFood>();
    // The glass takes the soda's code as the filling starts, before WhenPoured.
    glass.idFood = kSoda;
    glass.object["GlassSpine"].Get<Glass>()->Fill();
}

void TimeCooking::WhenPoured() {
    Squash(object.GetAbove<DragOderFood>()->object["GlassSpine"]);
    PlaySoundOf(&SoundManager::Sound_dinkDone);
    // Only step 8 leads on to 9, so a glass poured at another step leaves the tutorial where it
    // is.
    if (TutorialController::isTutorial && TutorialController::CurrentStep == 8)
        TutorialController::instance->SetStep(9);
}

void TimeCooking::CallTutorialBurn() {
    // The hint stays away in endless levels, after a game over, while another one is up, and once
    // the level has ended.
    if (GameSetting.isEndlessLv || GameSetting._gameState == LevelRun::isGameover) return;
    GameManage& level = *GameManage::instance;
    if (TutorialBurn::intance || level.HasEnded() || !TutorialBurn::HasTutorial("TutorialBurn")) return;
    const Template* drawn = Template::Find("Prefab/Tutorial/TutorialBurn");
    // This must come before the pause: without a drawing there would be no hint to tap, yet the
    // game would stand still.
    if (!drawn) return;

    GameSetting._gameState = LevelRun::isPause;
    TutorialBurn::isTutorial = true;
    auto& hint = *drawn->Copy(level.object).Get<TutorialBurn>();
    Object& hand = hint.hand->object;
    // The hand starts at this object's place on the canvas and is then shifted by 23 and -35.
    hand.SetCanvasPosition(object.CanvasPosition());
    hand.position += {23, -35};
    // The pan may be gone by the time the hand is tapped, hence the Ref and the check.
    hint.hand->onClick.emplace_back([pan = Ref(static_cast<DragButton*>(Pan()))] {
        if (pan) pan->ClickItemBurn();
    });
}

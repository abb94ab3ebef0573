/*
 * Links the cooking clock to what the player sees and may do. A patty goes through WhenCooked,
 * WhenBurning and WhenBurnt, which move its Patty along. For a drink, FillGlass makes the glass
 * servable and WhenPoured adds the squash, the sound and the lesson's step.
 */
#include "kitchens/burger/TimeCooking.h"

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"
#include "kitchens/burger/DragButton.h"
#include "kitchens/burger/DragOderFood.h"
#include "kitchens/burger/Glass.h"
#include "kitchens/burger/Patty.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/Toss.h"

namespace {
// Must equal the code that ShowOrderBurger counts among the orders of waiting guests.
constexpr int kSoda = 8;  // its code

Patty& PattyIn(Station& pan) { return *pan.object["MeatSpine"].Get<Patty>(); }
}  // namespace

// The flag lies in the pan itself, where DragButton::TapPan reads it to see whether the patty can
// be served.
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
    PattyIn(*Pan()).Burn();
    PlaySoundOf(&SoundManager::Sound_Meat_Burn);
}

void TimeCooking::FillGlass() {
    auto& glass = *object.GetAbove<DragOderFood>();
    // Any number above 0 marks a full glass, which is what DragOderFood::FullNeighbour looks for.
    glass.idFood = kSoda;
    glass.object["GlassSpine"].Get<Glass>()->Fill();
}

void TimeCooking::WhenPoured() {
    Squash(object.GetAbove<DragOderFood>()->object["GlassSpine"]);
    PlaySoundOf(&SoundManager::Sound_dinkDone);
    // A drink can be ready during another step too, and the lesson must not jump to 9 from there.
    if (TutorialController::isTutorial && TutorialController::CurrentStep == 8)
        TutorialController::instance->SetStep(9);
}

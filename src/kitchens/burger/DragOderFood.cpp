#include "kitchens/burger/DragOderFood.h"

#include "core/state/GameSetting.h"
#include "kitchens/burger/DragButton.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/burger/TutorialController.h"
#include "level/GameManage.h"

// The machine has a glass for each of its levels.
ServeTap* DragOderFood::FullNeighbour() {
    if (!IsDrink() || GameSetting.CokeUp < 2) return nullptr;
    const GameManage& level = *GameManage::instance;
    for (const Ref<Object>& clock : GameSetting.CokeUp == 2 ? level.ClockCokeUp1 : level.ClockCokeUp2)
        if (auto* glass = clock->GetAbove<DragOderFood>(); glass && glass->idFood > 0) return glass;
    return nullptr;
}

Object& DragOderFood::Food() { return object[IsDrink() ? "GlassSpine" : "BurgerSpine"]; }

void DragOderFood::MakeRoom() {
    if (IsDrink()) DragButton::Refill(object);
    else ClearPlate();
}

void DragOderFood::ClearPlate() {
    GameManage::instance->SetState_ListDish_Bugger["Bugger" + std::to_string(PanMeatID)] = 0;
    Food().Hide();
}

void DragOderFood::Teach() {
    if (!TutorialController::instance) return;
    TutorialController& lesson = *TutorialController::instance;
    const int step = TutorialController::CurrentStep;
    const bool isCombo = GameSetting.Num_Levels == 3 && GameManage::instance->CountCus == 1 &&
                         TutorialController::HasTutorial("TutorialCombo");
    if (isCombo && IsDrink() && step == 20) return lesson.SetStep(21);
    if (isCombo && !IsDrink() && step == 12) return lesson.SetStep(13);
    if (isCombo && !IsDrink() && step == 13) return lesson.SetStep(20);
    if (TutorialController::isTutorial && GameSetting.Num_Levels != 3 && step == 4) lesson.FinishTutorialDay1();
}

// A lesson that waits for somebody to be served needs what is on the plate.
bool DragOderFood::CanBeBinned() const {
    return !IsDrink() && !(TutorialController::isTutorial && TutorialController::CurrentStep == 4);
}

void DragOderFood::ThrowAway() {
    FoodManage::instance->ThrowAway(Food());
    ClearPlate();
}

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

// A lesson that waits for somebody to be served needs what is on the plate.
bool DragOderFood::CanBeBinned() const {
    return !IsDrink() &&
           !(TutorialController::isTutorial && TutorialController::CurrentStep == TutorialController::ServeBurger);
}

void DragOderFood::ThrowAway() {
    FoodManage::instance->ThrowAway(Food());
    ClearPlate();
}

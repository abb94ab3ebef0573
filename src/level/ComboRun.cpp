#include "level/ComboRun.h"

#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "kitchens/burger/TutorialController.h"
#include "level/ComboController.h"
#include "level/GameManage.h"
#include "level/TopBar.h"

namespace {
// The longer run takes the place of the shorter one.
void TakeBackCheers(Object& room) {
    for (const auto& thing : room.Everything())
        if (auto* cheer = thing->Get<ComboController>()) cheer->numberCoins = 0;
}
}  // namespace

void ComboRun::Served(Object& customer) {
    int& run = GameManage::coutCombo;
    const bool isLate = GameManage::coutTimeCombo > GameSetting.timeCoutCombo;
    GameManage::coutTimeCombo = 0;
    if (isLate && run > 0) {
        run = 1;
        return;
    }
    ++run;
    if (run < 3 || run > 5) return;
    if (run == 5 && TopBar::instance) TopBar::instance->ResetCombo();
    TakeBackCheers(*customer.Parent());
    CallCombo(customer, run);
}

void ComboRun::CallCombo(Object& customer, int number) {
    if (!GameSetting.LevelCoin()) return;
    // In the lesson of the combo it would hide what is being shown.
    if (GameSetting.Num_Levels == 3 && TutorialController::CurrentStep == 20 && GameManage::instance->CountCus == 1 &&
        TutorialController::HasTutorial("TutorialCombo"))
        return;
    const Template* drawn = Template::Find("Prefab/gamePlay/Combo");
    if (!drawn) return;
    Object& cheer = drawn->CopyHidden(*customer.Parent(), customer.position);
    cheer.Get<ComboController>()->numberCombo = number;
    cheer.Show();
}

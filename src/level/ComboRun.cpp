#include "level/ComboRun.h"

#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "level/ComboController.h"
#include "level/GameManage.h"
#include "level/ShiftLesson.h"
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
    if (run > 3) TakeBackCheers(*customer.Parent());
    CallCombo(customer, run);
}

void ComboRun::CallCombo(Object& customer, int number) {
    if (!GameSetting.LevelCoin() || ShiftLesson::Any(&ShiftLesson::HidesCombo)) return;
    const Template* drawn = Template::Find("Prefab/gamePlay/Combo");
    if (!drawn) return;
    Object& cheer = drawn->CopyHidden(*customer.Parent(), customer.position);
    cheer.Get<ComboController>()->numberCombo = number;
    cheer.Show();
}

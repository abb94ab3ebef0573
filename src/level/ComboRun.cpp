#include "level/ComboRun.h"

#include <utility>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "level/ComboController.h"
#include "level/GameManage.h"
#include "level/Reach.h"
#include "level/ShiftLesson.h"

namespace {
constexpr int kFull = 5;
constexpr float kFullIsSeen = 0.3f;

void EndIfFull() {
    int& run = GameManage::instance->coutCombo;
    if (run == kFull) run = 0;
}

// The cheer for a longer run takes the place of the shorter one's. That for a full run stays: it ended the run before.
void TakeBackCheers(Object& room) {
    for (const auto& thing : room.Everything())
        if (auto* cheer = thing->Get<ComboController>(); cheer && cheer->numberCombo < kFull) cheer->TakeBack();
}
}  // namespace

int ComboRun::WithNext() {
    const GameManage& level = *GameManage::instance;
    const bool isLate = level.coutTimeCombo > GameSetting.timeCoutCombo;
    return isLate || level.coutCombo == kFull ? 1 : level.coutCombo + 1;
}

void ComboRun::Served(Object& customer) {
    const int run = GameManage::instance->coutCombo = WithNext();
    GameManage::instance->coutTimeCombo = 0;
    if (run < 3) return;
    if (run > 3) TakeBackCheers(*customer.Parent());
    CallCombo(customer, run);
    if (run == kFull) GameManage::instance->After(kFullIsSeen, EndIfFull);
}

void ComboRun::GoOn(float seconds) {
    float& passed = GameManage::instance->coutTimeCombo;
    passed = ShiftLesson::Any(&ShiftLesson::HoldsCombo) ? 0 : passed + seconds;
    if (passed <= GameSetting.timeCoutCombo) return;
    const int lost = std::exchange(GameManage::instance->coutCombo, 0);
    const bool isWorthASigh = lost > 3 && GameSetting.LevelCoin() && !Reach::IsEverybodyServed();
    if (isWorthASigh) SoundManager::Play("run_lost");
}

void ComboRun::CallCombo(Object& customer, int number) {
    if (!GameSetting.LevelCoin()) return;
    const Template* drawn = Template::Find("Prefab/gamePlay/Combo");
    if (!drawn) return;
    Object& cheer = drawn->CopyHidden(*customer.Parent(), customer.position);
    cheer.Get<ComboController>()->numberCombo = number;
    cheer.Show();
}

/*
 * Keeps the length of the current run and the time since its last dish, both in Tonight::Run.
 * Served lengthens the run and puts up a cheer, while GoOn lets the time pass and ends a run that
 * waits too long. A new cheer first takes back the shorter ones, so their coins aren't paid on top
 * of its own.
 */
#include "level/ComboRun.h"

#include <utility>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "level/ComboController.h"
#include "level/GameManage.h"
#include "level/Reach.h"
#include "level/Tonight.h"

namespace {
constexpr int kFull = 5;
constexpr float kFullIsSeen = 0.3f;

// Removes the cheer for a shorter combo, since one for a longer combo follows. The cheer for a full combo stays: a new
// combo has begun after it.
void TakeBackCheers(Object& room) {
    for (const auto& thing : room.Everything())
        if (auto* cheer = thing->Get<ComboController>(); cheer && cheer->numberCombo < kFull) cheer->TakeBack();
}
}  // namespace

void ComboRun::EndIfFull() {
    // If another dish came within the 0.3 seconds, the run already stands at 1 and is left alone.
    if (Tonight::Run.coutCombo == kFull) Tonight::Run.coutCombo = 0;
}

int ComboRun::WithNext() {
    const bool isLate = Tonight::Run.coutTimeCombo > GameSetting.timeCoutCombo;
    // A run of 2 becomes 3 in time, but 1 when late; after a full 5 the next dish is again 1.
    return isLate || Tonight::Run.coutCombo == kFull ? 1 : Tonight::Run.coutCombo + 1;
}

bool ComboRun::IsCheered(int run) { return run >= 3 && GameSetting.LevelCoin(); }

void ComboRun::Served(Object& customer) {
    const int run = Tonight::Run.coutCombo = WithNext();
    Tonight::Run.coutTimeCombo = 0;
    if (IsCheered(run)) {
        // Done before the new cheer exists, or it would be taken back too. At 3 nothing is taken
        // back, so a cheer left from an earlier run still pays.
        if (run > 3) TakeBackCheers(*customer.Parent());
        CallCombo(customer, run);
    }
    if (run == kFull) customer.GetAbove<GameManage>()->After(kFullIsSeen, EndIfFull);
}

void ComboRun::GoOn(float seconds) {
    float& passed = Tonight::Run.coutTimeCombo;
    // In a lesson the time stands at 0, so no run is lost.
    passed = GameSetting.isTutorial() ? 0 : passed + seconds;
    if (passed <= GameSetting.timeCoutCombo) return;
    const int lost = std::exchange(Tonight::Run.coutCombo, 0);
    // Losing a run of 3 or fewer makes no sound.
    const bool isWorthASigh = lost > 3 && GameSetting.LevelCoin() && !Reach::IsEverybodyServed();
    if (isWorthASigh) SoundManager::Play("run_lost");
}

void ComboRun::CallCombo(Object& customer, int number) {
    const Template* drawn = Template::Find("Prefab/gamePlay/Combo");
    if (!drawn) return;
    Object& cheer = drawn->CopyHidden(*customer.Parent(), customer.position);
    cheer.Get<ComboController>()->numberCombo = number;
    cheer.Show();
}

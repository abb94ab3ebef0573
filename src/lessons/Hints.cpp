#include "lessons/Hints.h"

#include "core/state/GameSetting.h"
#include "kitchens/common/Station.h"
#include "lessons/Teacher.h"
#include "level/GameManage.h"
#include "level/TopBar.h"

namespace {
Teacher& TeacherOf(Object& hint) { return *hint.Get<Teacher>(); }

Ref<Object> Bin() { return GameManage::instance ? GameManage::instance->RecycleBin : nullptr; }

Ref<Object> BurntPan() {
    if (!GameManage::instance) return nullptr;
    for (const Ref<Object>& pan : GameManage::instance->Round_Pan)
        if (const auto* station = pan->Get<Station>(); station && station->burn) return pan;
    return nullptr;
}
}  // namespace

void TutorialBurn::OnStart() {
    const Ref<Object> pan = BurntPan();
    if (pan) hand->object.SetCanvasPosition(pan->CanvasPosition());
    TeacherOf(object).Show({.words = "Tutorial1400", .lit = {pan}});
}

void TutorialCustomer::OnStart() {
    TeacherOf(object).Show({.words = "Tutorial1410", .onward = [this] { FinishTutorial(); }});
}

void TutorialCustomer::FinishTutorial() {
    isTutorial = false;
    GameSetting._gameState = LevelRun::isPlaying;
    object.Hide();
    Remember("TutorialCustomer");
}

void TutorialTrash::OnStart() { SetStep(0); }

void TutorialTrash::SetStep(int step) {
    CurrentStep = step;
    if (step == 0)
        TeacherOf(object).Show(
            {.words = "Tutorial1420", .lit = {Bin()}, .onward = [this] { SetStep(1); }, .hasHand = false});
    if (step == 1)
        TeacherOf(object).Show(
            {.words = "Tutorial1421", .lit = {Bin()}, .onward = [this] { FinishTutorial(); }, .hasHand = false});
}

// What was learnt is written down before the evening may be lost for it.
void TutorialTrash::FinishTutorial() {
    Remember("TutorialTrash");
    isTutorial = false;
    GameSetting._gameState = LevelRun::isPlaying;
    object.Hide();
    if (GameSetting.LevelNoTrash() && TopBar::instance) TopBar::instance->CallGameLost();
}

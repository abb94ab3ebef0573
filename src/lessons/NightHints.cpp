#include "lessons/NightHints.h"

#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "endless/EndlessManager.h"
#include "endless/TopBarEndless.h"
#include "lessons/Teacher.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"

namespace {
void Say(Object& hint, const char* words, std::vector<Ref<Object>> lit, std::function<void()> onward) {
    hint.Get<Teacher>()->Show({.words = words, .lit = std::move(lit), .onward = std::move(onward), .hasHand = false});
}

Ref<Object> OrderOf(const Ref<Object>& guest) {
    return guest ? guest->GetAbove<PlayerController>()->_OrderBanner : nullptr;
}

// Opens the hint. None: it is known already, or the cook is busy with something else.
template <class T>
T* Open() {
    if (!LevelState::IsInPlay() || GameSetting.isTutorial() || !T::HasTutorial(T::kKey)) return nullptr;
    Object* hint = SceneHandle::Open(std::string("Prefab/Tutorial/").append(T::kKey));
    return hint ? hint->Get<T>() : nullptr;
}
}  // namespace

void TeachAtNight(Component& run) {
    if (auto* lesson = Open<TutorialEndless>()) lesson->SetStep(0);
    ShiftNews::GuestOrdered.Listen(run, [](PlayerController& guest) {
        if (auto* hint = guest.isNoel ? Open<TutorialNoel>() : nullptr) hint->Explain(guest.body);
        if (auto* hint = guest.isVipEndless ? Open<TutorialVipEndless>() : nullptr) {
            hint->guest = guest.body;
            hint->SetStep(0);
        }
    });
}

void TutorialEndless::SetStep(int step) {
    const TopBarEndless& bar = *EndlessManager::instance->topBar;
    if (step == 0) Say(object, "Tutorial1440", {}, [this] { SetStep(1); });
    if (step == 1) Say(object, "Tutorial1441", {bar.groupEndless}, [this] { SetStep(2); });
    if (step == 2) Say(object, "Tutorial1442", {bar.badges[0]->Parent()}, [this] { Learnt(); });
}

void TutorialVipEndless::SetStep(int step) {
    if (step == 0)
        object.Get<Teacher>()->Show(
            {.words = "Tutorial1430", .lit = {guest, OrderOf(guest)}, .onward = [this] { SetStep(1); }});
    if (step == 1) Say(object, "Tutorial1431", {nullptr, OrderOf(guest)}, [this] { Finish(); });
}

void TutorialNoel::Explain(const Ref<Object>& guest) {
    Say(object, "Tutorial1460", {nullptr, OrderOf(guest)}, [this] { Finish(); });
}

#include "lessons/NightHints.h"

#include "core/state/GameSetting.h"
#include "endless/EndlessManager.h"
#include "endless/TopBarEndless.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"

namespace {
using Things = LessonStep::Things;

Things Round() { return {EndlessManager::instance->topBar->groupEndless}; }
Things Badges() { return {EndlessManager::instance->topBar->badges[0]->Parent()}; }

constexpr LessonStep kNight[] = {
    {.number = 0, .words = "Tutorial1440", .hasHand = false, .next = 1},
    {.number = 1, .words = "Tutorial1441", .lit = Round, .hasHand = false, .next = 2},
    {.number = 2, .words = "Tutorial1442", .lit = Badges, .hasHand = false, .learnt = TutorialEndless::kKey},
};

Ref<Object> OrderOf(const Ref<Object>& guest) {
    return guest ? guest->GetAbove<PlayerController>()->_OrderBanner : nullptr;
}
Things Star() {
    const Ref<Object>& star = TutorialVipEndless::instance->guest;
    return {star, OrderOf(star)};
}
template <class T>
Things Order() {
    return {nullptr, OrderOf(T::instance->guest)};
}

constexpr LessonStep kStar[] = {
    {.number = 0, .words = "Tutorial1430", .lit = Star, .next = 1},
    {.number = 1, .words = "Tutorial1431", .lit = Order<TutorialVipEndless>, .learnt = TutorialVipEndless::kKey},
};
constexpr LessonStep kFestive[] = {
    {.number = 0, .words = "Tutorial1460", .lit = Order<TutorialNoel>, .learnt = TutorialNoel::kKey},
};

template <class T>
T* Open() {
    return LevelState::IsInPlay() && !GameSetting.isTutorial() ? T::Open() : nullptr;
}
template <class T>
void Introduce(PlayerController& guest) {
    auto* hint = Open<T>();
    if (!hint) return;
    hint->guest = guest.body;
    hint->SetStep(0);
}
}  // namespace

TutorialEndless::TutorialEndless() : Hint({}, kNight) {}
TutorialVipEndless::TutorialVipEndless() : Hint({}, kStar) {}
TutorialNoel::TutorialNoel() : Hint({}, kFestive) {}

void TeachAtNight(Component& run) {
    if (auto* lesson = Open<TutorialEndless>()) lesson->SetStep(0);
    ShiftNews::GuestOrdered.Listen(run, [](PlayerController& guest) {
        if (guest.isNoel) Introduce<TutorialNoel>(guest);
        if (guest.isVipEndless) Introduce<TutorialVipEndless>(guest);
    });
}

/*
 * Holds the step tables of three hints and decides when each one opens. The tables are
 * compile-time constants, so they name what is lit by function, and those functions look up the
 * live objects when called. TeachAtNight starts the first hint at once; the other two wait until a
 * guest with the matching flag orders.
 */
#include "lessons/NightHints.h"

#include "core/state/GameSetting.h"
#include "endless/EndlessManager.h"
#include "endless/TopBarEndless.h"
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

// The list has one entry even without a guest, a null one, so Star can take front() of it.
template <class T>
Things Order() {
    const Ref<Object>& guest = T::instance->thing;
    return {guest ? guest->GetAbove<PlayerController>()->_OrderBanner : nullptr};
}
// Teacher points at the first entry, so the ring goes to the hint's thing, and the order is only
// lit.
Things Star() { return {TutorialVipEndless::instance->thing, Order<TutorialVipEndless>().front()}; }

constexpr LessonStep kStar[] = {
    {.number = 0, .words = "Tutorial1430", .lit = Star, .next = 1},
    {.number = 1,
     .words = "Tutorial1431",
     .lit = Order<TutorialVipEndless>,
     .hasRing = false,
     .learnt = TutorialVipEndless::kKey},
};
constexpr LessonStep kFestive[] = {
    {.words = "Tutorial1460", .lit = Order<TutorialNoel>, .hasRing = false, .learnt = TutorialNoel::kKey},
};

// Gives null outside play or during the tutorial, so callers test the result before they use it.
template <class T>
T* Open() {
    return LevelState::IsInPlay() && !GameSetting.isTutorial() ? T::Open() : nullptr;
}
}  // namespace

TutorialEndless::TutorialEndless() : Hint({}, kNight) {}
TutorialVipEndless::TutorialVipEndless() : Hint({}, kStar) {}
TutorialNoel::TutorialNoel() : Hint({}, kFestive) {}

void TeachAtNight(Component& run) {
    if (auto* lesson = Open<TutorialEndless>()) lesson->SetStep(0);
    LevelNews::GuestOrdered.Listen(run, [](PlayerController& guest) {
        if (auto* hint = guest.isNoel ? Open<TutorialNoel>() : nullptr) hint->Explain(guest.body);
        if (auto* hint = guest.isVipEndless ? Open<TutorialVipEndless>() : nullptr) hint->Explain(guest.body);
    });
}

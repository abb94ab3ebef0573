/*
 * Shows one sad panel and detains only the guest whose body is the hint's thing.
 */
#include "lessons/TutorialCustomer.h"

#include "level/PlayerController.h"

namespace {
constexpr LessonStep kLeftHungry[] = {
    {.words = "Tutorial1410", .hasRing = false, .learnt = TutorialCustomer::kKey, .isSad = true},
};
}  // namespace

TutorialCustomer::TutorialCustomer() : Hint({}, kLeftHungry) {}

// The guest must not be null.
bool TutorialCustomer::Detains(const PlayerController* guest) const { return guest->body == thing; }

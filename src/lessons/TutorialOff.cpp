#include "lessons/TutorialOff.h"

#include <array>

namespace {
constexpr int kFirst = 12;
constexpr std::array kOwn = {"TutorialDay2",           "TutorialTimer",    "TutorialHeart", "TutorialGem",
                             "TutorialCustomerHungry", "TutorialItemBurn", "TutorialBin"};
}  // namespace

bool TutorialOff::HasOwnKey() const { return step >= kFirst && step - kFirst < std::ssize(kOwn); }

void TutorialOff::OffTutorial() {
    if (HasOwnKey()) styleStep = kOwn[static_cast<std::size_t>(step - kFirst)];
    if (finish) finish(styleStep);
}

#include "lessons/TutorialOff.h"

#include <array>

namespace {
constexpr int kFirst = 12;
constexpr std::array kOwn = {"TutorialDay2",           "TutorialTimer",    "TutorialHeart", "TutorialGem",
                             "TutorialCustomerHungry", "TutorialItemBurn", "TutorialBin"};
}  // namespace

void TutorialOff::OffTutorial() {
    const auto own = static_cast<std::size_t>(step - kFirst);
    if (step >= kFirst && own < kOwn.size()) styleStep = kOwn[own];
    if (finish) finish(styleStep);
}

#include "kitchens/common/KitchenLesson.h"

#include "engine/stage/Stage.h"
#include "engine/touch/Button.h"
#include "level/GoalPopup.h"
#include "ui/effects/AnimationButton.h"

bool IsGoalShown() {
    const auto* goal = Stage::FindComponent<GoalPopup>();
    return goal && goal->object.IsActive();
}

void OfferSkip(Object& drawn, std::string_view style, std::function<void(const std::string&)> finish) {
    Object& skip = drawn["Bubble/btnSkip"];
    auto& off = skip.Add<TutorialOff>();
    off.styleStep = style;
    off.finish = std::move(finish);
    skip.Add<AnimationButton>();
    skip.Add<Button>([&off] { off.OffTutorial(); });
}

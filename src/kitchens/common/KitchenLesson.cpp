#include "kitchens/common/KitchenLesson.h"

#include "engine/touch/Button.h"
#include "ui/effects/AnimationButton.h"

void OfferSkip(Object& drawn, std::string_view style, std::function<void(const std::string&)> finish) {
    Object& skip = drawn["Bubble/btnSkip"];
    auto& off = skip.Add<TutorialOff>();
    off.styleStep = style;
    off.finish = std::move(finish);
    skip.Add<AnimationButton>();
    skip.Add<Button>([&off] { off.OffTutorial(); });
}

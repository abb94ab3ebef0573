#include "scenes/Press.h"

#include "engine/Button.h"
#include "engine/Object.h"
#include "ui/effects/AnimationButton.h"

Button& Press(Object& button, std::function<void()> action) {
    button.Add<AnimationButton>();
    return button.Add<Button>(std::move(action));
}

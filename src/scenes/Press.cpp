#include "scenes/Press.h"

#include "engine/stage/Object.h"
#include "engine/touch/Button.h"
#include "ui/effects/AnimationButton.h"

Button& Press(Object& button, std::function<void()> action) {
    button.Add<AnimationButton>();
    return button.Add<Button>(std::move(action));
}

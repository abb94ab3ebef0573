/*
 * Gives an object the press animation and a button, adding the action to those already there.
 */
#include "scenes/Press.h"

#include "engine/stage/Object.h"
#include "engine/touch/Button.h"
#include "ui/effects/AnimationButton.h"

Button& Press(Object& button, std::function<void()> action) {
    button.Add<AnimationButton>();
    Button& pressed = button.GetOrAdd<Button>();
    if (action) pressed.onClick.push_back(std::move(action));
    return pressed;
}

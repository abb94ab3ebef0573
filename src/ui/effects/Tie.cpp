/*
 * Gives an object its press animation, its button and its action. Listeners registered here set
 * the mouse's cursor and play the click sound.
 */
#include "ui/effects/Tie.h"

#include "core/sound/SoundManager.h"
#include "core/support/Registration.h"
#include "engine/stage/Object.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "ui/effects/AnimationButton.h"
#include "ui/effects/Hover.h"

Button& Tie(Object& button, std::function<void()> action) {
    button.Add<AnimationButton>();
    Button& pressed = button.GetOrAdd<Button>();
    // Goes behind the actions that the button already has. An empty function is left out, because
    // calling one would throw.
    if (action) pressed.onClick.push_back(std::move(action));
    return pressed;
}

namespace {
const Registration kAnswers([] {
    Touches::mousePointsAt.Listen(Hover::Answer);
    Button::wasSilent.Listen(SoundManager::SoundButtonClick);
});
}  // namespace

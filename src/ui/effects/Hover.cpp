/*
 * Chooses the arrow or the hand for whatever the mouse points at. A picture wider than the limit,
 * at any depth in the object, keeps the arrow, and so does a button that can't be pressed.
 */
#include "ui/effects/Hover.h"

#include <SDL_mouse.h>

#include <algorithm>
#include <array>

#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "engine/touch/Button.h"

namespace {
constexpr float kLargest = 420;  // canvas units; what is wider than any button is a popup, or its shade

bool IsSmall(const Object& thing) {
    // The width counts only where there is a picture; a wide holder without one passes, but its
    // children are still tested.
    return (!thing.Picture() || thing.rect.width <= kLargest) &&
           std::ranges::all_of(thing.Everything(), [](const auto& part) { return IsSmall(*part); });
}
}  // namespace

bool Hover::Invites(const Object* pointedAt) {
    if (!pointedAt || !IsSmall(*pointedAt)) return false;
    const Button* button = pointedAt->Get<Button>();
    return !button || button->interactable;
}

void Hover::Answer(Object* pointedAt) {
    static const std::array shapes{SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_ARROW),
                                   SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_HAND)};
    // The answer is the index, so the arrow must stay first in the array and the hand second.
    SDL_SetCursor(shapes[Invites(pointedAt)]);
}

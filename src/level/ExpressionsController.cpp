/*
 * Shows a random picture that pops up, rises and fades, then destroys its own object.
 */
#include "level/ExpressionsController.h"

#include <array>

#include "engine/picture/Image.h"
#include "engine/store/Chance.h"
#include "engine/time/Tween.h"

namespace {
constexpr std::array kPictures = {"parts/heart", "parts/star", "parts/note"};
}

void ExpressionsController::OnStart() {
    object["ExpressImage"].Get<Image>()->Show(Chance::Pick(kPictures));
    object.scale = {};
    Tween::Scale(object, 1, 0.25f).As(Ease::OutBack);
    Tween::MoveY(object, object.position.y + 10, 1.5f).As(Ease::OutQuad).Delay(0.25f);
    // Fading ends after 1.3 + 0.4 = 1.7 seconds, just before the rise would.
    Tween::FadeAll(object, 0, 0.4f).Delay(1.3f).Then([this] { object.Destroy(); });
}

/*
 * Waits a second, then lets the heart drop while it swells and shrinks. The remembered flag is
 * cleared first, so one loss is shown once.
 */
#include "boosters/HeartAnimationControl.h"

#include "engine/time/Tween.h"

namespace {
constexpr float kFallsBy = 150;
}

Task HeartAnimationControl::FlyHeart() {
    co_await Seconds(1);
    isHeartAnimation = false;
    heartAnimation->Show();
    Tween::MoveBy(*heartAnimation, {0, -kFallsBy}, 0.6f).As(Ease::InQuad);
    Tween::Scales(*heartAnimation, {{{2, 2}, 0.4f, Ease::OutBack}, {{0, 0}, 0.4f, Ease::InBack}}, Clock::Game,
                  [this] { heartAnimation->Hide(); });
    fliesOff();
}

/*
 * Sends coins and gems to a target by tweens that begin in OnStart; without a target nothing
 * moves.
 */
#include "reserve/CoinFlights.h"

#include "engine/time/Tween.h"
#include "ui/bar/TopBarMap.h"

void UIEffectCoin::OnStart() {
    if (!_target) return;
    const Vec2 to = _target->CanvasPosition();
    const float swing = (to.x > object.CanvasPosition().x ? 0.3f : -0.3f) * kWorldUnit;
    Tween::MoveOnCanvas(*object.Parent(), to, time).As(Ease::Linear).Then(scaleTopbar);
    // A quarter of the time goes out and three quarters go back to x 0: 0.5 and 1.5 seconds for a
    // time of 2.
    Tween::MoveX(object, object.position.x + swing, time / 4).As(Ease::OutQuart).Then([this] {
        Tween::MoveX(object, 0, time * 3 / 4).As(Ease::InCubic);
    });
}

Ref<Object> ClaimEffect::Target() const { return TopBarMap::instance ? TopBarMap::instance->imgCoin : nullptr; }
Ref<Object> ClaimGemEffect::Target() const { return TopBarMap::instance ? TopBarMap::instance->imgGem : nullptr; }

void ClaimEffect::OnStart() {
    const Ref<Object> target = Target();
    if (!target) return;
    Tween::MoveOnCanvas(object, target->CanvasPosition(), time).Then([target] {
        // Checked again, as the top bar may have gone during the flight.
        if (target) Tween::Scales(*target, {{{1.4f, 1.4f}, 0.3f}, {{1, 1}, 0.3f}}, Clock::Game);
    });
}

/*
 * Overlaps tweens of place, scale and turn, with all delays counted from the same moment. With
 * time = 1 the dip ends after 1 second, the way back after 2 and the scale after 3, just when the
 * next round is due.
 */
#include "ui/effects/TryButtonAnimation.h"

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

void TryButtonAnimation::Anim() {
    constexpr Vec2 kDip{0, -6};
    if (!IsEnabled() || !Background) return;
    Object& background = *Background;
    // Read before the dip starts, so that the way back ends where it began.
    const Vec2 place = background.position;
    Tween::MoveBy(background, kDip, time).As(Ease::Linear);
    Tween::Move(background, place, time).As(Ease::OutQuart).Delay(time);
    Tween::Scale(background, 0.8f, time).As(Ease::OutQuart);
    Tween::Scale(background, 1, 2 * time).As(Ease::OutElastic).Delay(time);
    Tween::Turn(background, 30, time).As(Ease::OutQuart);
    Tween::Turn(background, -10, time / 2).As(Ease::Linear).Delay(time / 2);
    Tween::Turn(background, 0, time / 2).As(Ease::Linear).Delay(time);
}

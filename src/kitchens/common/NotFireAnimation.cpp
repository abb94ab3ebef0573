/*
 * Hides the badge while decorating or when notFire is off, and otherwise pops it in with a burst
 * of stars.
 */
#include "kitchens/common/NotFireAnimation.h"

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "ui/effects/Bursts.h"

void NotFireAnimation::OnStart() {
    if (GameSetting.isDecorate || !GameConstan.notFire) return object.Hide();
    StartAnimation();
}

// On real time: it may have been switched on in the pause.
Task NotFireAnimation::StartAnimation() {
    object.scale = {};
    // Scale zero keeps the badge unseen for this wait; it then grows from 0.8.
    co_await EndOfFrame();
    object.scale = {0.8f, 0.8f};
    object.AddChild("Stars").Add<Particles>(Bursts::kStars).clock = Clock::Real;
    Tween::Scales(object, {{{1.1f, 1.1f}, 0.5f}, {{0.9f, 0.9f}, 0.5f}, {{1, 1}, 0.2f}}, Clock::Real);
}

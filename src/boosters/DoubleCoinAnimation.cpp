#include "boosters/DoubleCoinAnimation.h"

#include "core/sound/SoundManager.h"
#include "engine/time/Tween.h"
#include "ui/effects/Bursts.h"

void DoubleCoinAnimation::OnStart() {
    SoundManager::Play("double_coins");
    object.AddChild().Add<Particles>(Bursts::kStars);
    object.scale = {0.8f, 0.8f};
    Tween::Scales(
        object, {{{1.1f, 1.1f}, 0.5f, Ease::Linear}, {{0.9f, 0.9f}, 0.5f, Ease::Linear}, {{1, 1}, 0.2f, Ease::Linear}},
        Clock::Real);
    // The greeting goes after a moment, as the first orders need its place.
    Tween::Scale(*greeting, 0, 0.3f).As(Ease::InBack).Delay(2.4f).Then([this] { greeting->Hide(); });
}

void IconDoubleCoin::OnStart() {
    if (Time::scale > 0) object.Destroy();
}

/*
 * Hangs a cloth over a house and later lifts it with a small celebration. Over makes the cloth a
 * child of the house, and Lift relies on that to find the house through its parent. Lift is a
 * coroutine whose waits match the lengths of its tweens, so each stage begins as the last one
 * ends.
 */
#include "map/Veil.h"

#include "core/sound/SoundManager.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "ui/effects/Bursts.h"

namespace {
constexpr Vec2 kMiddle{0, 160};
constexpr float kTrembles = 0.7f;
constexpr float kFlies = 0.45f;
}  // namespace

Veil& Veil::Over(Object& house) {
    Object& cloth = house.AddChild("Veil");
    cloth.position = kMiddle;
    cloth.Add<Image>().ShowNative("map/parts/veil");
    return cloth.Add<Veil>();
}

void Veil::Rejoice(Object& house) {
    SoundManager::PlaySound(house, "new_restaurant");
    Scatter(house, Bursts::kConfetti);
    Scatter(house, Bursts::kStars);
    Tween::Scales(house, {{{0.9f, 1.16f}, 0.12f}, {{1.1f, 0.9f}, 0.12f}, {{1, 1}, 0.3f, Ease::OutBack}}, Clock::Real);
}

Task Veil::Lift() {
    Object& house = *object.Parent();
    Tween::ShakeTurn(object, 3, 6, kTrembles).Real();
    Tween::Scale(object, {1.06f, 0.92f}, kTrembles).Real();
    co_await RealSeconds(kTrembles);

    Rejoice(house);
    Tween::MoveBy(object, {60, 420}, kFlies).As(Ease::InQuad).Real();
    Tween::Turn(object, -28, kFlies).As(Ease::InQuad).Real();
    Tween::Scale(object, {0.7f, 1.15f}, kFlies).Real();
    // The fade waits 0.3 seconds and takes 0.15, so it ends together with the flight at 0.45.
    Tween::FadeAll(object, 0, kFlies / 3).Delay(kFlies * 2 / 3).Real();
    co_await RealSeconds(kFlies);
    // The cloth goes last, because the tweens above still move it until the wait is over.
    object.Destroy();
}

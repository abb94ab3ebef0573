/*
 * Plays a dish's arrival as three effects at once: the dish stretches and settles, a ring of light
 * grows and fades, and crumbs fly up. The ring and the crumbs hang under one temporary object that
 * removes itself, and all of it runs on real time.
 */
#include "kitchens/common/Landing.h"

#include "core/screen/Layer.h"
#include "engine/picture/Image.h"
#include "engine/picture/Particles.h"
#include "engine/time/Tween.h"

namespace {
// clang-format off
const Effect kCrumbs{
    .pictures = {"fx/dot"}, .colours = {{255, 255, 255}, {255, 226, 150}, {244, 178, 96}},
    .count = 10, .area = {30, 6},
    .life = {0.4f, 0.6f}, .speed = {200, 360}, .direction = 90, .spread = 110, .gravity = {0, -1100}, .air = 1.5f,
    .size = {0.45f, 0.8f}, .sizes = {{0, 1}, {0.6f, 1}, {1, 0}}};
// clang-format on

constexpr float kLasts = 0.6f;  // seconds after which the light and the crumbs are gone

void SpreadLight(Object& place) {
    Object& ring = place.AddChild("Ring");
    Image& light = ring.Add<Image>();
    light.ShowNative("fx/ring");
    light.colour = {255, 236, 150};
    light.catchesTouch = false;
    ring.scale = {0.35f, 0.35f};
    Tween::Scale(ring, 1.15f, 0.3f).As(Ease::OutCubic).Real();
    // The fade waits 0.1 seconds and takes 0.2, so it ends together with the growth at 0.3.
    Tween::FadeAll(ring, 0, 0.2f).Delay(0.1f).Real();
}
}  // namespace

void Landing::Show(Object& wish) {
    // A bubble without a dish still gets the light and the crumbs.
    if (Object* dish = wish.Child("Dish")) {
        const Vec2 usual = dish->scale;
        Tween::Scales(*dish, {{usual * Vec2{1.35f, 1.1f}, 0.06f}, {usual, 0.1f}}, Clock::Real);
    }
    Object& sky = wish.AddChild("Landing");
    sky.drawOrder = Layer::OnItsWay;
    SpreadLight(sky);
    auto& crumbs = sky.AddChild("Crumbs").Add<Particles>(kCrumbs);
    crumbs.clock = Clock::Real;
    // The wait is as long as the longest life of a crumb, and the ring is gone well before.
    Tween::Wait(sky, kLasts).Real().Then([&sky] { sky.Destroy(); });
}

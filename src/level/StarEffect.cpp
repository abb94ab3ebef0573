#include "level/StarEffect.h"

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "level/TopBar.h"

namespace {
constexpr int kMost = 8;        // more are a heap anyway
constexpr float kNext = 0.06f;  // seconds from one to the next
constexpr Rect kCoin = Rect::Around({}, {46, 46});
}  // namespace

void StarEffect::FlyCoins(Vec2 from, int number) {
    if (!TopBar::instance) return;
    for (int i = 0; i < std::min(number, kMost); ++i)
        Send(TopBar::instance->object, "parts/coin", kCoin, from, TopBar::instance->iconCoins->object,
             kNext * static_cast<float>(i));
}

void StarEffect::Send(Object& sky, std::string_view picture, const Rect& size, Vec2 from, Object& target, float delay) {
    Object& path = sky.AddChild("StarEffect");
    path.SetCanvasPosition(from);
    Object& thing = path.AddChild("Thing");
    thing.rect = size;
    thing.Add<Image>(picture).catchesTouch = false;
    auto& flight = thing.Add<StarEffect>();
    flight._target = target;
    flight.delay = delay;
}

void StarEffect::OnStart() {
    object.scale = {};
    After(delay, &StarEffect::Fly);
}

// The way is straight; swinging out to the side bends it.
void StarEffect::Fly() {
    Object& path = *object.Parent();
    const Vec2 goal = _target ? _target->CanvasPosition() : path.CanvasPosition();
    const float side = goal.x > path.CanvasPosition().x ? 90 : -90;
    Tween::Scale(object, 1, 0.12f).As(Ease::OutBack);
    Tween::MoveOnCanvas(path, goal, time).As(Ease::InQuad).Then([this] { scaleTopbar(); });
    Tween::MoveX(object, side, time / 4).As(Ease::OutQuart).Then([this] {
        Tween::MoveX(object, 0, time * 3 / 4).As(Ease::InCubic);
    });
}

void StarEffect::scaleTopbar() {
    if (delay == 0) SoundManager::Play("coins_counted");  // the first one; those behind it are heard along
    if (_target) Tween::Scales(*_target, {{{1.35f, 1.35f}, 0.08f}, {{1, 1}, 0.3f, Ease::OutBack}}, Clock::Game);
    object.Parent()->Destroy();
}

#include "level/StarEffect.h"

#include <algorithm>

#include "engine/Image.h"
#include "engine/Tween.h"
#include "level/TopBar.h"

namespace {
constexpr int kMost = 8;        // more are a heap anyway
constexpr float kNext = 0.06f;  // seconds from one to the next
constexpr Rect kCoin = Rect::Around({}, {46, 46});
}  // namespace

void StarEffect::FlyCoins(Vec2 from, int number) {
    if (!TopBar::instance) return;
    Object& sky = TopBar::instance->object;
    for (int i = 0; i < std::min(number, kMost); ++i) {
        Object& path = sky.AddChild("StarEffect");
        path.SetCanvasPosition(from);
        Object& coin = path.AddChild("Coin");
        coin.rect = kCoin;
        coin.Add<Image>("parts/coin").catchesTouch = false;
        auto& flight = coin.Add<StarEffect>();
        flight._target = TopBar::instance->iconCoins->object;
        flight.delay = kNext * static_cast<float>(i);
    }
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
    if (_target) Tween::Scales(*_target, {{{1.35f, 1.35f}, 0.08f}, {{1, 1}, 0.3f, Ease::OutBack}}, Clock::Game);
    object.Parent()->Destroy();
}

/*
 * Lets pictures fly to a counter and cleans up behind them. Send builds two objects: an outer one
 * that travels and an inner one that holds the picture and grows. From there OnStart waits out the
 * delay, Fly starts both movements, and scaleTopbar ends the flight.
 */
#include "level/StarEffect.h"

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "level/FlyingCoins.h"
#include "level/TopBar.h"

namespace {
constexpr int kMostCoins = 8;    // coins that fly at once; more are a heap anyway
constexpr float kApart = 0.06f;  // seconds from one coin to the next
constexpr Rect kCoin = Rect::Around({}, {46, 46});
}  // namespace

void StarEffect::FlyCoins(Vec2 from, int number) {
    if (!TopBar::instance) return;
    const int flying = std::min(number, kMostCoins);
    // Rounding down at both ends shares out the number without losing a coin: 20 on 8 coins gives
    // 2, 3, 2, 3 and so on, 20 in all. For zero or less the loop doesn't run, so nothing is
    // divided by zero.
    for (int i = 0; i < flying; ++i)
        Send(*TopBar::instance->behindGuests, FlyingCoins::Picture(), kCoin, from, TopBar::instance->iconCoins->object,
             kApart * static_cast<float>(i))
            .Add<FlyingCoins>(number * (i + 1) / flying - number * i / flying);
}

Object& StarEffect::Send(Object& sky, std::string_view picture, const Rect& size, Vec2 from, Object& target,
                         float delay) {
    Object& path = sky.AddChild("StarEffect");
    path.SetCanvasPosition(from);
    Object& thing = path.AddChild("Thing");
    thing.rect = size;
    thing.Add<Image>(picture).catchesTouch = false;
    auto& flight = thing.Add<StarEffect>();
    flight._target = target;
    flight.delay = delay;
    return thing;
}

void StarEffect::OnStart() {
    // Without size the picture stays unseen until its turn comes.
    object.scale = {};
    After(delay, &StarEffect::Fly);
}

void StarEffect::Fly() {
    Object& path = *object.Parent();
    Tween::Scale(object, 1, 0.12f).As(Ease::OutBack);
    // The goal's place is read at take-off. Without a goal the thing stays where it is, yet the
    // flight still ends and is cleared away.
    FlyOverHeads(path, (_target ? *_target : path).CanvasPosition(), time).Then([this] { scaleTopbar(); });
}

Tween StarEffect::FlyOverHeads(Object& thing, Vec2 to, float seconds) {
    const Vec2 from = thing.CanvasPosition();
    // Takes a share of the way for each axis. From (0, 0) to (100, 200) the first points are (0,
    // 120) and (8, 172); down to (100, -200) the first is (12, 16), a small hop upwards.
    const auto bend = [&](float aside, float up) { return from + (to - from) * Vec2{aside, up}; };
    std::vector<Vec2> way{bend(0, 0.6f), bend(0.08f, 0.86f), bend(0.88f, 0.86f), to};
    if (to.y < from.y) way = {bend(0.12f, -0.08f), bend(0.88f, 0.14f), bend(1, 0.4f), to};
    return Tween::Path(thing, std::move(way), seconds).As(Ease::Linear);
}

void StarEffect::scaleTopbar() {
    const bool wasHeard = object.Get<FlyingCoins>();                   // the coins rang on the counter already
    if (delay == 0 && !wasHeard) SoundManager::Play("coins_counted");  // the coins behind the first one ring along
    if (_target) Tween::Scales(*_target, {{{1.35f, 1.35f}, 0.08f}, {{1, 1}, 0.3f, Ease::OutBack}}, Clock::Game);
    // Comes last, as the outer object takes this component with it.
    object.Parent()->Destroy();
}

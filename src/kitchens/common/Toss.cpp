#include "kitchens/common/Toss.h"

#include <algorithm>

#include "core/screen/Layer.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

namespace {
constexpr float kTilt = 18;  // degrees: food leans into its flight, and lands flat
}

void Toss(Object& food, Vec2 from, std::function<void()> landed) {
    const Vec2 home = food.position;
    const Vec2 to = food.CanvasPosition();
    food.drawOrder = Layer::OnItsWay;
    food.SetCanvasPosition(from);
    food.turn = from.x < to.x ? kTilt : -kTilt;
    Tween::Turn(food, 0, kTossSeconds).As(Ease::Linear);
    Tween::Path(food, {{(from.x + to.x) / 2, std::max(from.y, to.y) + 45}, to}, kTossSeconds)
        .As(Ease::Linear)
        .Then([&food, home, landed = std::move(landed)] {
            food.position = home;  // exactly where it belongs, even if the station gives way to a press meanwhile
            food.drawOrder.reset();
            Squash(food);
            if (landed) landed();
        });
}

void Squash(Object& food) {
    if (Tween::IsRunning(food, Tween::Size)) return;
    const Vec2 usual = food.scale;
    Tween::Scales(food, {{usual * Vec2{1.14f, 0.86f}, 0.06f}, {usual * Vec2{0.95f, 1.07f}, 0.09f}, {usual, 0.12f}},
                  Clock::Game);
}

#include "kitchens/common/Toss.h"

#include <algorithm>

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

namespace {
constexpr int kAboveTheKitchen = 4;  // as all that flies
}

void Toss(Object& food, Vec2 from, std::function<void()> landed) {
    const Vec2 to = food.CanvasPosition();
    food.drawOrder = kAboveTheKitchen;
    food.SetCanvasPosition(from);
    Tween::Path(food, {{(from.x + to.x) / 2, std::max(from.y, to.y) + 45}, to}, kTossSeconds)
        .As(Ease::Linear)
        .Then([&food, landed = std::move(landed)] {
            food.drawOrder.reset();
            Squash(food);
            if (landed) landed();
        });
}

void Squash(Object& food) {
    Tween::Scales(food, {{{1.16f, 0.82f}, 0.06f}, {{0.93f, 1.1f}, 0.09f}, {{1.03f, 0.97f}, 0.08f}, {{1, 1}, 0.08f}},
                  Clock::Game);
}

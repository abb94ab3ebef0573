#include "kitchens/common/MoveOrder.h"

#include <algorithm>

#include "engine/time/Tween.h"
#include "level/DishLook.h"
#include "level/PlusCoin.h"
#include "level/ShiftKitchen.h"

namespace {
constexpr float kTakesOff = 0.85f;  // its scale
constexpr float kHop = 0.09f;
constexpr float kFlight = 0.25f;
constexpr int kAboveCustomers = 4;  // and the dark of a lesson
}  // namespace

void MoveOrder::Send(std::span<const std::string> layers, int price, Object& food, Object& target) {
    Object& copy = ShiftKitchen::running->object.AddChild("Served");
    copy.drawOrder = kAboveCustomers;
    AddLayers(copy, layers);
    copy.scale = {kTakesOff, kTakesOff};
    copy.SetCanvasPosition(food.PlaceOnCanvas() * food.rect.Middle());

    auto& flight = copy.Add<MoveOrder>();
    flight.price = price;
    flight._target = target;
}

Task MoveOrder::Fly() {
    const Vec2 usual = object.scale;
    Tween::MoveBy(object, {0, 22}, kHop).Real();
    Tween::Scale(object, usual * Vec2{0.94f, 1.12f}, kHop).Real();
    co_await RealSeconds(kHop);
    if (!_target) co_return object.Destroy();

    const Vec2 from = object.CanvasPosition();
    const Vec2 to = _target->CanvasPosition();
    const Vec2 top{from.x + (to.x - from.x) * 0.55f, std::max(from.y, to.y) + 36};
    Tween::Path(object, {top, to}, kFlight).As(Ease::Linear).Real();
    Tween::Scale(object, DishLook::kInBubble, kFlight).As(Ease::InQuad).Real();
    co_await RealSeconds(kFlight);
    Land();
}

void MoveOrder::Land() {
    object.Destroy();
    if (!_target) return;
    const Vec2 usual = _target->scale;
    Tween::Scales(*_target, {{usual * 1.25f, 0.06f}, {usual, 0.12f}}, Clock::Real);
    PlusCoin::Rise(price, *_target);
}

/*
 * Carries a served dish to its guest in real time. Send builds a flying copy from the dish's
 * layers and gives it the price and the target. Fly makes it hop, climb and land, while OnFrame
 * leaves stars along the path. The target may vanish on the way, so it is checked after each wait
 * before it is used.
 */
#include "kitchens/common/MoveOrder.h"

#include <iterator>

#include "core/screen/Layer.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Landing.h"
#include "kitchens/common/Place.h"
#include "level/DishLook.h"
#include "level/FlyingCoins.h"
#include "level/PlusCoin.h"

namespace {
constexpr float kTakesOff = 0.9f;  // how large the dish is when it takes off
constexpr float kHop = 0.09f;
constexpr float kFlight = 0.25f;
constexpr float kTilt = 14;  // degrees

constexpr float kBetweenStars = 24;
struct Star {
    Vec2 aside;
    float size;
};
constexpr Star kStars[] = {{{0, 0}, 1.1f},   {{14, 12}, 0.45f}, {{-8, -14}, 0.7f}, {{6, -4}, 0.3f},
                           {{-14, 9}, 0.9f}, {{10, -17}, 0.5f}, {{-3, 16}, 0.35f}};
}  // namespace

void MoveOrder::Send(const Dish& dish, int price, const Place& from, Object& target) {
    const KitchenLook& look = from.kitchen.look;
    Object& copy = from.kitchen.object.AddChild("Served");
    copy.drawOrder = Layer::OnItsWay;
    // The rims go in before all other layers, so that they lie behind the whole dish.
    AddLayers(copy, look.LayersOf(dish.madeOf, "-rim"));
    AddLayers(copy, look.LayersOf(dish.madeOf));
    copy.scale = {kTakesOff, kTakesOff};
    copy.SetCanvasPosition(from.Food().PlaceOnCanvas() * from.Food().rect.Middle());

    auto& flight = copy.Add<MoveOrder>();
    flight.price = price;
    flight._target = target;
    copy.Add<FlyingCoins>(price);
}

// The dish flies aside first, while it is low, and then steeply up.
Task MoveOrder::Fly() {
    const Vec2 usual = object.scale;
    Tween::MoveBy(object, {0, 22}, kHop).Real();
    Tween::Scale(object, usual * Vec2{0.92f, 1.14f}, kHop).Real();
    co_await RealSeconds(kHop);
    if (!_target) co_return object.Destroy();

    // The trail starts where the hop ends, so the hop itself earns no stars.
    const Vec2 from = lastStar_ = object.CanvasPosition();
    const Vec2 to = _target->CanvasPosition();
    // The shares apply to each axis by itself: from (100, 100) to (300, 500), the point (0.5,
    // 0.13) is (200, 152) and (0.87, 0.5) is (274, 300).
    const auto onTheWay = [&](float aside, float up) { return from + (to - from) * Vec2{aside, up}; };
    Tween::Path(object, {onTheWay(0.5f, 0.13f), onTheWay(0.87f, 0.5f), to}, kFlight).As(Ease::Linear).Real();
    Tween::Scale(object, DishLook::kInBubble, kFlight).As(Ease::InQuad).Real();
    // The dish leans by the side on which the guest is and is upright again on arrival. This turn
    // is also the sign by which OnFrame knows that the flight has begun.
    object.turn = to.x < from.x ? kTilt : -kTilt;
    Tween::Turn(object, 0, kFlight).As(Ease::InQuad).Real();
    co_await RealSeconds(kFlight);
    Land();
}

void MoveOrder::OnFrame() {
    if (!Tween::IsRunning(object, Tween::Angle)) return;  // the dish still hops, and leaves no trail yet
    const Vec2 way = object.CanvasPosition() - lastStar_;
    // After 60 units two stars are due, 30 apart, and the last lies at the dish. Below 24 none is
    // due and lastStar_ stays, so short ways add up over the frames.
    const int due = static_cast<int>(way.Length() / kBetweenStars);
    const Vec2 step = due > 0 ? way * (1 / static_cast<float>(due)) : way;
    for (int i = 0; i < due; ++i) DropStar(lastStar_ + step);
}

// A star of the trail stays where it was left, sinks a little, and goes out.
void MoveOrder::DropStar(Vec2 point) {
    lastStar_ = point;
    const Star& kind = kStars[stars_++ % std::size(kStars)];
    // The star belongs to the dish's parent, so it neither moves nor ends with the dish.
    Object& star = object.Parent()->AddChild("Star");
    star.drawOrder = Layer::Counter;
    star.SetCanvasPosition(point + kind.aside);
    Image& drawn = star.Add<Image>();
    drawn.ShowNative("fx/sparkle");
    drawn.catchesTouch = false;
    drawn.colour = kind.size < 0.6f ? Colour{255, 255, 255} : Colour{255, 240, 150};
    star.scale = {kind.size, kind.size};
    Tween::MoveBy(star, {0, -16}, 0.4f).As(Ease::InQuad).Real();
    Tween::Scale(star, 0, 0.4f).As(Ease::InQuad).Real().Then([&star] { star.Destroy(); });
}

void MoveOrder::Land() {
    // The copy goes in any case, but light and coins need a target that is still there.
    object.Destroy();
    if (!_target) return;
    Landing::Show(*_target);
    PlusCoin::Rise(price, *_target);
}

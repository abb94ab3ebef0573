/*
 * Shows an order cracking and falling behind the counter. Show builds a copy under the floor from
 * the bubble's paper and dishes, and only reads the bubble, so the copy falls on its own. The
 * halves and dishes shake together, then drop one after another, and the copy removes itself.
 */
#include "level/BrokenOrder.h"

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "level/DishLook.h"
#include "level/MenuOrder.h"

namespace {
constexpr float kHolds = 0.22f;  // seconds in which the player sees the crack
constexpr float kFalls = 0.55f;
constexpr float kBehindCounter = -360;
constexpr float kHigh = 110;
constexpr float kOverlap = 7;  // the halves' teeth reach into each other

void Fall(Object& piece, float aside, float turn, float wait) {
    Tween::MoveBy(piece, {aside, kBehindCounter}, kFalls).As(Ease::InQuad).Delay(wait);
    Tween::Turn(piece, turn, kFalls).As(Ease::InQuad).Delay(wait);
}

void BreakHalf(Object& order, std::string_view picture, float wide, float side) {
    Object& half = order.AddChild("Half");
    // For a paper 200 wide each half is 107 wide and sits 46.5 from the middle: its outer edge
    // meets the paper's at 100, and its inner edge reaches 7 past the middle.
    half.position = {side * (wide / 2 - kOverlap), 0};
    half.rect = Rect::Around({}, {wide, kHigh});
    half.Add<Image>(picture).catchesTouch = false;
    Fall(half, side * 36, -side * 50, kHolds);
}

std::vector<std::string> LayersIn(const Object& dish) {
    std::vector<std::string> layers;
    for (const auto& layer : dish.Everything())
        if (const Image* drawn = layer->Get<Image>(); drawn && drawn->Shown()) layers.push_back(drawn->Shown()->name);
    return layers;
}

void DropDishes(Object& order, const MenuOrder& wishes) {
    float wait = kHolds;
    for (const Ref<Object>& dish : wishes.listFood) {
        if (!dish || !dish->IsActive()) continue;
        Object& copy = order.AddChild("Dish");
        copy.SetCanvasPosition(dish->CanvasPosition());
        copy.scale = dish->scale;
        AddLayers(copy, LayersIn(*dish));
        // Dishes spread outwards: one at -50 drifts 15 further left and turns the other way from
        // those on the right.
        Fall(copy, copy.position.x * 0.3f, copy.position.x < 0 ? -70.0f : 70.0f, wait);
        wait += 0.06f;
    }
}
}  // namespace

void BrokenOrder::Show(Object& bubble, Object& floor) {
    const Object* paper = bubble.Child("Paper");
    const auto* wishes = bubble.GetBelow<MenuOrder>();
    if (!paper || !wishes) return;
    Object& order = floor.AddChild("BrokenOrder");
    // The middle of the paper becomes the origin, on which the places of the halves and the side
    // of each dish depend.
    order.SetCanvasPosition(paper->CanvasPosition());
    const float wide = paper->rect.width / 2 + kOverlap;
    BreakHalf(order, "parts/bubble-broken", wide, -1);
    BreakHalf(order, "parts/bubble-broken-right", wide, 1);
    DropDishes(order, *wishes);
    Tween::ShakePlace(order, 9, 4, kHolds);
    // This must outlast the last fall: a third dish starts at 0.34 seconds and is down at 0.89.
    Tween::Wait(order, 2).Then([&order] { order.Destroy(); });
}

/*
 * Builds the dishes of an order in its bubble and ticks them off as they are served. A dish's
 * index in listFood is the id that the other methods take. SetDone leads to Tick, and Tick to
 * CloseUp, which moves the remaining places together.
 */
#include "level/MenuOrder.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "level/CountTimeOrder.h"

namespace {
// A dish with many toppings may be as wide as its place. It is drawn smaller then, so that neighbours stay apart.
void FitOnPatch(Object& dish) {
    constexpr float kWidest = 66;
    float left = 0;
    float right = 0;
    // Finds the outer edges of what is visible in the layers, measured from the middle of each
    // picture: one 100 wide, with its inside from 10 to 90, reaches from -40 to 40.
    for (const auto& layer : dish.Everything()) {
        const Picture* picture = layer->Get<Image>()->Shown();
        if (!picture) continue;
        const float from = picture->inside.left - picture->size.x / 2;
        left = std::min(left, from);
        right = std::max(right, from + picture->inside.width);
    }
    // Edges at -30 and 50 make a width of 80 and a scale of at most 0.825; at that scale the dish
    // moves 8.25 to the left, which centres it. The lower bound of 1 avoids a division by zero
    // when no layer shows a picture.
    const float size = std::min(DishLook::kInBubble, kWidest / std::max(right - left, 1.0f));
    dish.scale = {size, size};
    dish.position.x = -size * (left + right) / 2;
}
}  // namespace

void MenuOrder::Show(std::span<const DishLook> looks) {
    const int dishes = static_cast<int>(looks.size());
    for (int i = 0; i < dishes; ++i) {
        Object& place = object.AddChild("Place" + std::to_string(i));
        place.position = CountTimeOrder::PlaceOf(i, dishes);
        Object& frame = place.AddChild("Next");
        // The frame is 7 larger than the patch both ways, which leaves a rim of 3.5 around it.
        frame.rect = Rect::Around({}, {79, 73});
        frame.Add<Image>("parts/patch").colour = {255, 176, 0};
        frame.Hide();
        Object& patch = place.AddChild("Patch");
        patch.rect = Rect::Around({}, {72, 66});
        patch.Add<Image>("parts/patch").colour = looks[i].tint;
        Object& dish = place.AddChild("Dish");
        AddLayers(dish, looks[i].layers);
        FitOnPatch(dish);
        listFood.emplace_back(dish);
    }
    if (auto* bubble = object.GetAbove<CountTimeOrder>()) bubble->MakeRoom(dishes);
}

// Null stands for an id that is out of range or whose dish is gone. ShowNext and SetDone then do
// nothing, and CloseUp ends its loop there.
Object* MenuOrder::PlaceOf(int id) const {
    const bool isWanted = id >= 0 && id < static_cast<int>(listFood.size()) && listFood[id];
    return isWanted ? listFood[id]->Parent() : nullptr;
}

void MenuOrder::ShowNext(int id, bool isNext) {
    if (Object* place = PlaceOf(id)) (*place)["Next"].Show(isNext);
}

void MenuOrder::SetDone(int id) {
    if (!PlaceOf(id)) return;
    Object& dish = *listFood[id];
    Tween::Scales(dish, {{dish.scale * 1.4f, 0.2f}, {dish.scale * 0.5f, 0.1f}}, Clock::Real);
    // On a slow machine the dish may land only now, and its bounce takes over the scale: the tick comes all the same.
    Tween::Wait(dish, 0.3f).Real().Then([this, &dish] { Tick(dish); });
}

void MenuOrder::Tick(Object& dish) {
    Object& place = *dish.Parent();
    Tween::Scale(dish, 0, 0.07f).As(Ease::InQuad).Real().Then([&dish] { dish.Hide(); });
    Image& tick = place.AddChild("Tick").Add<Image>();
    tick.ShowNative("parts/served");
    tick.fill = 0;
    tick.object.scale = {0.3f, 0.3f};
    Tween::Scale(tick.object, 1, 0.35f).As(Ease::OutBack);
    Tween::Fill(tick.object, 1, 0.4f).Then([this, &place] {
        // The tick also marks a place as served, so a shown place without one is still open.
        const auto isOpen = [](const auto& other) { return other->IsShown() && !other->Child("Tick"); };
        if (std::ranges::none_of(object.Everything(), isOpen)) return;  // all have come, and the bubble goes next
        Tween::Scale(place, 0, 0.12f).As(Ease::InBack).Then([this, &place] {
            place.Hide();
            CloseUp();
        });
    });
}

void MenuOrder::CloseUp() {
    // Keeps the order of the places. With the first of three gone, the other two move to places 0
    // and 1 of 2.
    std::vector<Object*> left;
    for (int i = 0; Object* place = PlaceOf(i); ++i)
        if (place->IsShown()) left.push_back(place);
    const int dishes = static_cast<int>(left.size());
    for (int i = 0; i < dishes; ++i) Tween::Move(*left[i], CountTimeOrder::PlaceOf(i, dishes), 0.2f).As(Ease::OutBack);
    if (auto* bubble = object.GetAbove<CountTimeOrder>()) bubble->MakeRoom(dishes);
}

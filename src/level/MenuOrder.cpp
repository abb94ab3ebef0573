#include "level/MenuOrder.h"

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "kitchens/common/DishPicture.h"
#include "level/CountTimeOrder.h"

void MenuOrder::Show(std::span<const std::string> pictures) {
    const int dishes = static_cast<int>(pictures.size());
    for (int i = 0; i < dishes; ++i) {
        Object& place = object.AddChild("Place" + std::to_string(i));
        place.position = CountTimeOrder::PlaceOf(i, dishes);
        Image& dish = DishPicture::Add(place.AddChild("Dish"), pictures[i]);
        const float size = DishPicture::BubbleScale(dish);
        place.scale = {size, size};
        Object& patch = place.AddChild("Patch");
        patch.SetIndex(0);
        patch.rect = Rect::Around({}, Vec2{72, 66} * (1 / size));
        patch.Add<Image>("parts/patch").colour = {255, 230, 184};
        listFood.emplace_back(dish);
    }
    if (auto* bubble = object.GetAbove<CountTimeOrder>()) bubble->MakeRoom(dishes);
}

Object* MenuOrder::PlaceOf(int id) const {
    const bool isWanted = id >= 0 && id < static_cast<int>(listFood.size()) && listFood[id];
    return isWanted ? listFood[id]->object.Parent() : nullptr;
}

void MenuOrder::SetDone(int id) {
    if (!PlaceOf(id)) return;
    Tween::Scales(listFood[id]->object, {{{1.4f, 1.4f}, 0.2f}, {{0.5f, 0.5f}, 0.1f}}, Clock::Real,
                  [this, dish = listFood[id]] { Tick(*dish); });
}

void MenuOrder::Tick(Image& dish) {
    Object& place = *dish.object.Parent();
    dish.object.scale = place.scale = {1, 1};
    place["Patch"].rect = Rect::Around({}, {72, 66});
    dish.object.rect = {};
    dish.ShowNative("parts/served");
    dish.fillFrom = Image::FillFrom::Left;
    dish.fill = 0;
    Tween::Fill(dish.object, 1, 0.4f).Then([this, &place] {
        place.Hide();
        CloseUp();
    });
}

void MenuOrder::CloseUp() {
    std::vector<Object*> left;
    for (int i = 0; Object* place = PlaceOf(i); ++i)
        if (place->IsShown()) left.push_back(place);
    const int dishes = static_cast<int>(left.size());
    for (int i = 0; i < dishes; ++i) Tween::Move(*left[i], CountTimeOrder::PlaceOf(i, dishes), 0.2f).As(Ease::OutBack);
    if (auto* bubble = object.GetAbove<CountTimeOrder>()) bubble->MakeRoom(dishes);
}

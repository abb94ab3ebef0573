#include "kitchens/common/FoodStack.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Toss.h"

namespace {
constexpr float kFall = 0.12f;
constexpr float kHigh = 80;

void FallTo(Object& layer, float place) {
    Tween::MoveY(layer, place, kFall).As(Ease::InQuad).Then([&layer] { Squash(layer); });
}
}  // namespace

void FoodStack::Show(const std::vector<Layer>& layers, Vec2 from) {
    std::vector<Piece> before;
    before.swap(pieces_);
    float place = lift_;
    bool isAboveNew = false;
    for (const Layer& layer : layers) {
        const auto old = std::ranges::find(before, layer.picture, &Piece::picture);
        if (old != before.end()) {
            old->object->ToFront();
            if (isAboveNew) Hop(*old->object, place);
            pieces_.push_back(std::move(*old));
            before.erase(old);
        } else {
            pieces_.push_back(isAboveNew ? Drop(layer.picture, place) : Bring(layer.picture, place, from));
            isAboveNew = true;
        }
        place += layer.thickness;
    }
    for (const Piece& left : before) left.object->Destroy();
}

void FoodStack::Clear() {
    for (const Piece& piece : pieces_) piece.object->Destroy();
    pieces_.clear();
}

FoodStack::Piece FoodStack::Bring(const std::string& picture, float place, Vec2 from) {
    Object& layer = object.AddChild("Layer");
    layer.Add<Image>().ShowNative(picture);
    layer.position = {0, place};
    Toss(layer, from);
    return {picture, layer};
}

FoodStack::Piece FoodStack::Drop(const std::string& picture, float place) {
    Object& layer = object.AddChild("Layer");
    layer.Add<Image>().ShowNative(picture);
    layer.position = {0, place + kHigh};
    layer.alpha = 0;
    Tween::FadeAll(layer, 1, kFall / 2).Delay(kTossSeconds);
    Tween::Move(layer, layer.position, kTossSeconds).Then([&layer, place] { FallTo(layer, place); });
    return {picture, layer};
}

// Up before the new layer comes, and down on top of it.
void FoodStack::Hop(Object& layer, float place) {
    layer.drawOrder.reset();
    Tween::Move(layer, {0, place + kHigh}, kTossSeconds).Then([&layer, place] { FallTo(layer, place); });
}

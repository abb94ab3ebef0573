/*
 * Turns a list of picture names into layers, and compares it with what lies there already. Show
 * keeps the layers whose names return, tosses in the new ones and fades out the rest, while
 * ShowAtOnce starts over without any motion.
 */
#include "kitchens/common/FoodStack.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Toss.h"

void FoodStack::Show(const std::vector<std::string>& pictures, Vec2 from) {
    std::vector<Ref<Object>> before;
    // From here on layers_ holds only what is to stay, and before holds what nobody has claimed
    // yet.
    before.swap(layers_);
    for (const std::string& picture : pictures) {
        const auto old = std::ranges::find(before, picture, [](const Ref<Object>& layer) { return layer->name; });
        if (old == before.end()) {
            Toss(Add(picture), from);
            continue;
        }
        Object& layer = **old;
        // The list runs from back to front, so bringing each kept layer forward in turn leaves
        // them in its order.
        layer.ToFront();
        layers_.emplace_back(layer);
        // A claimed layer is taken out, so a picture listed twice needs two layers.
        before.erase(old);
        // A kept layer gives way when the new food lands, unless it is moving already.
        if (!Tween::IsRunning(layer)) Tween::Wait(layer, kTossSeconds).Then([&layer] { Squash(layer); });
    }
    // Food that new layers replace stays until they have landed: a flat tortilla lies there until the filling is in it.
    for (const Ref<Object>& replaced : before)
        Tween::FadeAll(*replaced, 0, kTossSeconds).As(Ease::InQuad).Then([replaced] { replaced->Destroy(); });
}

void FoodStack::ShowAtOnce(const std::vector<std::string>& pictures) {
    Clear();
    for (const std::string& picture : pictures) Add(picture);
}

void FoodStack::Clear() {
    // Layers that are still fading have left layers_ and destroy themselves.
    for (const Ref<Object>& layer : layers_) layer->Destroy();
    layers_.clear();
}

Object& FoodStack::Add(const std::string& picture) {
    Object& layer = object.AddChild(picture);
    Image& image = layer.Add<Image>();
    image.ShowNative(picture);
    image.catchesTouch = false;
    layers_.emplace_back(layer);
    return layer;
}

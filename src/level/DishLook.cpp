/*
 * Stacks a dish's pictures as child images, in the order given, none of which catches a touch.
 */
#include "level/DishLook.h"

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"

void AddLayers(Object& place, std::span<const std::string> layers) {
    for (const std::string& picture : layers) {
        Image& layer = place.AddChild("Layer").Add<Image>();
        layer.ShowNative(picture);
        layer.catchesTouch = false;
    }
}

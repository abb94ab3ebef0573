/*
 * Places a dish's picture by what is painted in it, not by its file's edges, and measures it the
 * same way. A picture that can't be shown counts as height 0 and scale 1.
 */
#include "kitchens/common/DishPicture.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"

namespace {
constexpr Vec2 kRoom{68, 60};  // for a dish in a bubble
}

Image& DishPicture::Add(Object& place, std::string_view picture) {
    Image& image = place.Add<Image>(picture);
    image.catchesTouch = false;
    if (const Picture* shown = image.Shown()) {
        const Vec2 middle = shown->inside.Middle();  // y down
        // For a picture of 100 by 80 with its painted middle at (50, 30), the rect is {-50, -50,
        // 100, 80}: its top is at 30, so the middle falls on the object's point.
        place.rect = {-middle.x, middle.y - shown->size.y, shown->size.x, shown->size.y};
    }
    return image;
}

float DishPicture::Height(const Image& dish) { return dish.Shown() ? dish.Shown()->inside.height : 0; }

float DishPicture::BubbleScale(const Image& dish) {
    if (!dish.Shown()) return 1;
    const Rect& painted = dish.Shown()->inside;
    // The tighter side decides, so the shape is kept: 136 by 60 gives the smaller of 0.5 and 1.
    return std::min(kRoom.x / painted.width, kRoom.y / painted.height);
}

// A dish as one picture, as a customer thinks of it: in the bubble, and on its way there.
#pragma once

#include <string_view>

class Image;
class Object;

struct DishPicture {
    // Around the object's own point, whatever room the drawing leaves at its edges.
    static Image& Add(Object& place, std::string_view picture);

    static float Height(const Image& dish);

    // How large it is in a bubble.
    static float BubbleScale(const Image& dish);
};

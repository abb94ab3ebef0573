// How a dish looks to a guest: layers on one canvas, in the bubble and on their way there.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/stage/Geometry.h"

class Object;

struct DishLook {
    static constexpr float kInBubble = 0.64f;  // how large a dish is in the bubble

    std::vector<std::string> layers;  // from the back to the front
    Colour tint;                      // the colour of the patch behind the dish
};

void AddLayers(Object& place, std::span<const std::string> layers);

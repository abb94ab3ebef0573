#include "engine/sound/HeardFrom.h"

#include <algorithm>

#include "engine/stage/Canvas.h"

// Sounds come only a little from the side, as if from a table in front of the player.
float HeardFrom::Of(float x) {
    constexpr float kEdge = 0.4f;
    return std::clamp(2 * x / Canvas::width, -1.0f, 1.0f) * kEdge;
}

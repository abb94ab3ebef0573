// How much two things hide of each other.
#pragma once

#include <algorithm>

#include "engine/stage/Geometry.h"

constexpr float Overlap(const Rect& a, const Rect& b) {
    const float wide = std::min(a.Right(), b.Right()) - std::max(a.left, b.left);
    const float high = std::min(a.Top(), b.Top()) - std::max(a.bottom, b.bottom);
    return std::max(wide, 0.0f) * std::max(high, 0.0f);
}

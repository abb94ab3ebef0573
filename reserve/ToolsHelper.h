// Three small tools: a search, a stack turned over, and the way a thing is heading.
#pragma once

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/stage/Geometry.h"

struct ToolsHelper {
    // The first that fits, or null.
    template <class Range, class Fits>
    static auto* ArrayFind(Range& all, Fits fits) {
        const auto found = std::ranges::find_if(all, fits);
        return found == std::ranges::end(all) ? nullptr : &*found;
    }

    // A stack turned over: the last thing comes to lie on top, and of equal ones only the one that lay highest stays.
    template <class T>
    static void Shuffle(std::vector<T>& stack) {
        std::vector<T> turned;
        for (auto top = stack.rbegin(); top != stack.rend(); ++top)
            if (std::ranges::find(turned, *top) == turned.end()) turned.push_back(std::move(*top));
        stack = std::move(turned);
    }

    // Degrees, counter-clockwise from straight up. What stands still points up.
    static float CalculateAngle(Vec2 velocity) {
        if (velocity.x == 0) return velocity.y < 0 ? 180.0f : 0.0f;
        if (velocity.y == 0) return velocity.x > 0 ? 270.0f : 90.0f;
        return std::atan2(-velocity.x, velocity.y) * 180 / std::numbers::pi_v<float>;
    }
};

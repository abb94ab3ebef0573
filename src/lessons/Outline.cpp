/*
 * Works out the rectangles of a lesson's outlines on a canvas whose origin is the middle of the
 * screen. IsLong chooses between round ring and frame by measuring against RingAround, so changing
 * the ring's limits also moves that choice.
 */
#include "lessons/Outline.h"

#include <algorithm>

#include "engine/stage/Canvas.h"
#include "ui/effects/Covers.h"

namespace {
constexpr float kLargestRing = 96;  // radius

Rect Within(const Rect& rect, const Rect& room) {
    const Vec2 low{std::max(rect.left, room.left), std::max(rect.bottom, room.bottom)};
    const Vec2 high{std::min(rect.Right(), room.Right()), std::min(rect.Top(), room.Top())};
    // Without an overlap the cut would have a negative size, so the rectangle is returned whole.
    return Overlap(rect, room) > 0 ? Rect{low.x, low.y, high.x - low.x, high.y - low.y} : rect;
}
}  // namespace

Rect Placed(const Rect& rect, Vec2 at, float side) {
    // Mirrored, a rectangle from 10 to 40 placed at x 100 runs from 60 to 90.
    return {at.x + (side > 0 ? rect.left : -rect.Right()), at.y + rect.bottom, rect.width, rect.height};
}

Rect Screen() { return Rect::Around({}, {Canvas::width, Canvas::kHeight}); }

Rect Grown(const Rect& rect, Vec2 by) { return Rect::Around(rect.Middle(), Vec2{rect.width, rect.height} + by * 2); }

bool IsLong(const Rect& around) {
    const float longer = std::max(around.width, around.height);
    return longer > 1.9f * std::min(around.width, around.height) || longer > 0.97f * RingAround(around, 1).width;
}

// At the screen's edge the ring gets tighter, and then moves in.
Rect RingAround(const Rect& thing, float swell) {
    const Vec2 middle = thing.Middle();
    const Vec2 half{Canvas::width / 2, Canvas::kHeight / 2};
    // A 60 by 40 thing gives 30 + 20 = 50, which is raised to 58.
    const float loose = std::clamp(std::max(thing.width, thing.height) / 2 + 20, 58.0f, kLargestRing);
    const float room = std::min(half.x - std::abs(middle.x), half.y - std::abs(middle.y));
    const float radius = std::clamp(room, loose * 0.76f, loose);
    const Vec2 far = half - Vec2{radius, radius} * 1.02f;
    const bool isScrollingIn = room < 0;
    // The middle is still off the screen: the ring stays centred on the thing instead of sticking
    // to the edge, and ignores swell.
    if (isScrollingIn) return Rect::Around(middle, Vec2{radius, radius} * 2);
    return Rect::Around({std::clamp(middle.x, -far.x, far.x), std::clamp(middle.y, -far.y, far.y)},
                        Vec2{radius, radius} * (2 * swell));
}

Rect FrameAround(const Rect& thing, float swell) {
    const Rect high = Rect::Around(thing.Middle(), {thing.width, std::max(thing.height, 28.0f)});
    return Within(Grown(high, Vec2{12, 7} * swell), Screen());
}

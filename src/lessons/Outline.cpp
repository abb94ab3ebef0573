#include "lessons/Outline.h"

#include <algorithm>
#include <array>

#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

namespace {
constexpr float kLargestRing = 96;  // radius

Rect Within(const Rect& rect, const Rect& room) {
    const Vec2 low{std::max(rect.left, room.left), std::max(rect.bottom, room.bottom)};
    const Vec2 high{std::min(rect.Right(), room.Right()), std::min(rect.Top(), room.Top())};
    return Overlap(rect, room) > 0 ? Rect{low.x, low.y, high.x - low.x, high.y - low.y} : rect;
}

// Of a picture that is mostly empty only the paint counts.
Rect Body(const Object& thing) {
    constexpr float kMostlyEmpty = 0.35f;
    const auto* image = thing.Get<Image>();
    const Picture* picture = image ? image->Shown() : nullptr;
    if (!picture || picture->stretch) return thing.rect;
    const Rect& paint = picture->inside;
    if (paint.width * paint.height >= kMostlyEmpty * picture->size.x * picture->size.y) return thing.rect;
    const Vec2 unit{thing.rect.width / picture->size.x, thing.rect.height / picture->size.y};
    return {thing.rect.left + paint.left * unit.x, thing.rect.Top() - paint.Top() * unit.y, paint.width * unit.x,
            paint.height * unit.y};
}

constexpr std::array kOthers{"Rays", "avatar"};  // what shines behind a thing, and who stands on it

// Food that is still on its way there doesn't count, nor does what isn't seen.
void Measure(const Object& thing, Vec2& low, Vec2& high) {
    if (thing.Picture() && !thing.Get<Area>()) {
        const Placement place = thing.PlaceOnCanvas();
        const Rect rect = Body(thing);
        for (const Vec2 corner : {place * Vec2{rect.left, rect.bottom}, place * Vec2{rect.Right(), rect.Top()}}) {
            low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
            high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
        }
    }
    constexpr float kUnseen = 0.01f;
    for (const auto& part : thing.Everything())
        if (part->IsShown() && part->alpha > kUnseen && !std::ranges::count(kOthers, part->name) &&
            !Tween::IsRunning(*part, Tween::Position))
            Measure(*part, low, high);
}
}  // namespace

Rect Placed(const Rect& rect, Vec2 at, float side) {
    return {at.x + (side > 0 ? rect.left : -rect.Right()), at.y + rect.bottom, rect.width, rect.height};
}

Rect Screen() { return Rect::Around({}, {Canvas::width, Canvas::kHeight}); }

Rect Grown(const Rect& rect, Vec2 by) { return Rect::Around(rect.Middle(), Vec2{rect.width, rect.height} + by * 2); }

Rect Covers(const Object& thing) {
    constexpr float kFar = 1e6f;
    Vec2 low{kFar, kFar};
    Vec2 high{-kFar, -kFar};
    Measure(thing, low, high);
    if (low.x > high.x) return Rect::Around(thing.CanvasPosition(), {});
    if (thing.clips) low.y = std::max(low.y, (thing.PlaceOnCanvas() * Vec2{0, thing.rect.bottom}).y);
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

bool IsLong(const Rect& around) {
    const float longer = std::max(around.width, around.height);
    return longer > 1.9f * std::min(around.width, around.height) || longer > 0.97f * RingAround(around, 1).width;
}

// At the screen's edge the ring gets tighter, and then moves in.
Rect RingAround(const Rect& thing, float swell) {
    const Vec2 middle = thing.Middle();
    const Vec2 half{Canvas::width / 2, Canvas::kHeight / 2};
    const float loose = std::clamp(std::max(thing.width, thing.height) / 2 + 20, 58.0f, kLargestRing);
    const float room = std::min(half.x - std::abs(middle.x), half.y - std::abs(middle.y));
    const float radius = std::clamp(room, loose * 0.76f, loose);
    const Vec2 far = half - Vec2{radius, radius} * 1.02f;
    if (room < 0) return Rect::Around(middle, Vec2{radius, radius} * 2);  // it is still scrolling in
    return Rect::Around({std::clamp(middle.x, -far.x, far.x), std::clamp(middle.y, -far.y, far.y)},
                        Vec2{radius, radius} * (2 * swell));
}

Rect FrameAround(const Rect& thing, float swell) {
    const Rect high = Rect::Around(thing.Middle(), {thing.width, std::max(thing.height, 28.0f)});
    return Within(Grown(high, Vec2{12, 7} * swell), Screen());
}

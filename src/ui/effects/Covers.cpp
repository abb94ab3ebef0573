#include "ui/effects/Covers.h"

#include <algorithm>
#include <array>

#include "engine/picture/Image.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

namespace {
// The rectangle of a thing's picture. If most of the picture is empty, only its painted part counts.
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

constexpr std::array kOthers{"Rays", "avatar"};  // the rays behind a thing and the avatar on it don't count

// Measures a thing with all its pictures, but without invisible ones, and without moving parts such as food that flies
// there.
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

Rect Covers(const Object& thing) {
    constexpr float kFar = 1e6f;
    Vec2 low{kFar, kFar};
    Vec2 high{-kFar, -kFar};
    Measure(thing, low, high);
    if (low.x > high.x) {
        const Placement place = thing.PlaceOnCanvas();
        low = place * Vec2{thing.rect.left, thing.rect.bottom};
        high = place * Vec2{thing.rect.Right(), thing.rect.Top()};
    }
    if (thing.clips) low.y = std::max(low.y, (thing.PlaceOnCanvas() * Vec2{0, thing.rect.bottom}).y);
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

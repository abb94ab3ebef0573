/*
 * Samples 17 points in a straight line from the finger to the thing's middle, both ends included,
 * and returns the first that would touch the thing.
 */
#include "lessons/NearMiss.h"

#include "engine/stage/Object.h"
#include "engine/touch/Touch.h"
#include "lessons/Outline.h"

namespace {
bool Feels(const Object& thing, Vec2 at) {
    // A touch on something inside the thing counts too, as the search climbs through the parents.
    const Object* met = Touches::Topmost(at);
    while (met && met != &thing) met = met->Parent();
    return met != nullptr;
}
}  // namespace

std::optional<Vec2> FeltNear(const Object& thing, Vec2 finger) {
    constexpr int kSteps = 16;
    const Vec2 way = Covers(thing).Middle() - finger;
    for (int step = 0; step <= kSteps; ++step) {
        const Vec2 at = finger + way * (static_cast<float>(step) / kSteps);
        if (Feels(thing, at)) return at;
    }
    return std::nullopt;
}

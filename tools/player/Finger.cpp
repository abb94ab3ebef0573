/*
 * Works out where to tap a thing and whether the tap would arrive: its first touchable picture
 * gives the point, and what lies topmost there must belong to the thing.
 */
#include "Finger.h"

#include "engine/stage/Canvas.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Stage.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"

// Looks at the thing before its parts, and goes depth first; a hidden one hides all below it.
const Object* TouchablePartOf(const Object& thing) {
    if (!thing.IsShown()) return nullptr;
    if (const Graphic* seen = thing.Picture(); seen && seen->catchesTouch && thing.rect.width > 0) return &thing;
    for (const auto& part : thing.Everything())
        if (const Object* found = TouchablePartOf(*part)) return found;
    return nullptr;
}

Vec2 MiddleOf(const Object& part) { return part.PlaceOnCanvas() * part.rect.Middle(); }

bool IsWithin(const Object* part, const Object& thing) {
    while (part && part != &thing) part = part->Parent();
    return part;
}

bool IsInReach(const Object& thing) {
    const Object* part = thing.IsActive() ? TouchablePartOf(thing) : nullptr;
    if (!part) return false;
    const Vec2 at = MiddleOf(*part);
    // Only the middle counts: with that free, a half covered thing is in reach.
    return Rect::Around({}, {Canvas::width, Canvas::kHeight}).Holds(at) && IsWithin(Touches::Topmost(at), thing);
}

bool IsButton(const Object& thing) {
    const Button* button = thing.Get<Button>();
    // Where there is a button, it alone decides: switched off, it isn't outweighed by an
    // EventTrigger.
    return button ? button->interactable : thing.Get<EventTrigger>() != nullptr;
}

std::vector<const Object*> ButtonsInReach() {
    std::vector<const Object*> found;
    for (const Object* top : {&Stage::Scene(), &Stage::Kept()})
        ForAllSeen(*top, [&found](const Object& thing) {
            if (IsButton(thing) && IsInReach(thing)) found.push_back(&thing);
        });
    return found;
}

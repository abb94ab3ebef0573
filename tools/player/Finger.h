// Where a finger meets a thing: on the first of its pictures that feels one.
#pragma once

#include <vector>

#include "engine/stage/Object.h"

const Object* TouchablePartOf(const Object& thing);  // none: there is nothing to tap
Vec2 MiddleOf(const Object& part);                   // on the canvas
bool IsWithin(const Object* part, const Object& thing);

// Whether the thing is on the screen, with nothing else over it.
bool IsInReach(const Object& thing);

bool IsButton(const Object& thing);  // a button that answers now
std::vector<const Object*> ButtonsInReach();

template <class Each>
void ForAllSeen(const Object& top, Each&& each) {
    if (!top.IsActive()) return;
    each(top);
    for (const auto& child : top.Everything()) ForAllSeen(*child, each);
}

template <class Screen>
bool IsPartOf(const Object& part) {
    for (const Object* thing = &part; thing; thing = thing->Parent())
        if (thing->Get<Screen>()) return true;
    return false;
}

// What the mouse points at turns a little darker if it hears a tap, until the mouse goes on. Fingers point at nothing.
#pragma once

class Object;

struct Hover {
    static void Answer(Object* pointedAt);  // none: null
};

// What the mouse points at turns a little darker if it can be clicked, until the mouse goes on.
#pragma once

class Object;

struct Hover {
    static void Answer(Object* pointedAt);  // none: null
};

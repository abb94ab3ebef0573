// Over what answers a tap, the mouse's arrow turns into a hand. The thing itself stays as it is: a darker tray would
// look as if it couldn't be used.
#pragma once

class Object;

struct Hover {
    static bool Invites(const Object* pointedAt);  // none: null
    static void Answer(Object* pointedAt);
};

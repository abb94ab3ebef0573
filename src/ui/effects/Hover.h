// Over what answers a tap, the mouse's arrow turns into a hand. The thing itself stays as it is: a darker tray would
// look as if it couldn't be used.
#pragma once

class Object;

struct Hover {
    static bool Invites(const Object* pointedAt);  // null: a tap there does nothing
    static void Answer(Object* pointedAt);
};

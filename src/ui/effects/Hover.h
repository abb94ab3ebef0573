// The mouse's arrow turns into a hand over things that answer a tap. The thing itself stays as it is: a darker tray
// would look as if it couldn't be used.
#pragma once

class Object;

struct Hover {
    static bool Invites(const Object* pointedAt);  // whether a tap there does something; null: it is no object
    static void Answer(Object* pointedAt);
};

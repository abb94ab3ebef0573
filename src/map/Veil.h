// A new restaurant wears a cloth until the player stands before it. Then the cloth flies off, and the house jumps for
// joy.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class Veil final : public Component {
public:
    static Veil& Over(Object& house);
    static void Rejoice(Object& house);

    Task Lift();
};

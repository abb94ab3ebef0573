// A new restaurant is covered by a cloth until the player comes there. Then the cloth flies off, and the house jumps.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class Veil final : public Component {
public:
    static Veil& Over(Object& house);
    static void Rejoice(Object& house);

    Task Lift();
};

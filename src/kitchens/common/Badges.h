// The marks on the places of a kitchen: what boosters do there, and what may not be done.
#pragma once

#include "engine/stage/Component.h"
#include "engine/time/Task.h"

struct Badges {
    static void NoBurning(Object& pan, bool pops);
    static void DoubleCoins(Object& plate);
};

// The badge on a pan in which nothing can burn this evening.
class NotFireAnimation final : public Component {
public:
    void OnStart() override { StartAnimation(); }

private:
    Task StartAnimation();
};

// When the wheel spins for free: once in 24 hours, by the player's own clock.
#pragma once

#include "core/storage/Deadline.h"

struct WheelDay {
    static const Deadline next;

    static bool HasSpun();  // the player has spun the wheel at least once
    static bool IsDue();
    static void saveTime();  // the wait for the next free spin begins now
};

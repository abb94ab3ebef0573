// When the wheel spins for free: once in 24 hours, by the player's own clock.
#pragma once

#include "core/storage/Deadline.h"

struct WheelDay {
    static const Deadline next;

    static bool HasSpun();  // ever
    static bool IsDue();
    static void saveTime();  // the wait begins now
};

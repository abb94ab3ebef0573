// When the wheel spins for free: once in 24 hours, by the player's own clock.
#pragma once

#include "core/storage/Stored.h"

struct WheelDay {
    static inline Stored<std::string> next{"WheelTime", PreferenceKey::Travels};

    static bool HasSpun();  // ever
    static bool IsDue();
    static double SecondsLeft();  // below 0 when it is due; never more than a day, however the clock was set
    static void saveTime();       // the wait begins now
};

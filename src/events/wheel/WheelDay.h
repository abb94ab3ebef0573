// When the wheel spins for free: once in 24 hours, by the player's own clock.
#pragma once

struct WheelDay {
    static bool HasSpun();  // ever
    static bool IsDue();
    static double SecondsLeft();  // below 0 when it is due; never more than a day, however the clock was set
    static void saveTime();       // the wait begins now
};

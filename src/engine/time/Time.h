// The game's time in seconds. Scaled time stands still while a level is paused; real time never does.
#pragma once

struct Time {
    static inline float scale = 1;      // 0 or 1
    static inline float delta = 0;      // scaled seconds since the last frame
    static inline float realDelta = 0;  // unscaled seconds since the last frame
    static inline double now = 0;       // scaled seconds since the start
    static inline double real = 0;      // unscaled seconds since the start
    static inline long frame = 0;

    static void Advance(float seconds) {
        realDelta = seconds;
        delta = seconds * scale;
        real += seconds;
        now += delta;
        ++frame;
    }
};

// Which of the two times a timer, a task or a tween follows.
enum class Clock : unsigned char { Game, Real };

inline double Now(Clock clock) { return clock == Clock::Game ? Time::now : Time::real; }

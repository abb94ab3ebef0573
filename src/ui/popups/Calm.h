// Whether a tap is meant. A hasty player taps on at what lay there before, or at what has long done its work: these
// taps are ignored until they pause for a moment. A player who taps on for longer than that wants an answer, and gets
// one.
#pragma once

#include <algorithm>

#include "engine/time/Time.h"

class Calm {
public:
    struct Wait {  // seconds
        float atLeast;
        float pause;  // after it a tap is another one
        float atMost;
    };
    // By what a tap would do that was meant for something else.
    static constexpr Wait kAgain{0.4f, 0.35f, 1.5f};  // it presses a button once more: some hands always tap twice
    static constexpr Wait kWindow{0.5f, 0.4f, 4};     // it answers a window that the player has just asked for
    static constexpr Wait kMoney{0.8f, 0.6f, 4};      // it pays, or answers what has come up by itself
    static constexpr Wait kEvening{1.5f, 0.6f, 4};    // it costs an evening unasked, or skips words over the stove

    // later: seconds until there is something to be seen.
    void Await(const Wait& wait, float later = 0) {
        pause_ = wait.pause;
        soonest_ = comes_ = Time::real + later + wait.atLeast;
        latest_ = Time::real + later + wait.atMost;
    }
    void TapGoesOn() {
        if (!HasCome()) comes_ = std::clamp(Time::real + pause_, soonest_, latest_);
    }
    bool IsNewTap() {
        const bool isNew = HasCome();
        if (isNew) Await(kAgain);
        else TapGoesOn();
        return isNew;
    }
    bool HasCome() const { return Time::real >= comes_; }

private:
    float pause_ = 0;
    double soonest_ = 0, latest_ = 0, comes_ = 0;
};

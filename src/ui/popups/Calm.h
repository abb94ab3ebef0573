// Tells a tap that is meant from a hasty one, as players often tap on when something new comes up under the finger.
// Hasty taps are ignored until the player pauses for a moment, or has tapped for seconds.
#pragma once

#include <algorithm>

#include "engine/time/Time.h"

class Calm {
public:
    struct Wait {  // in seconds
        float atLeast;
        float pause;  // the time without a tap after which the next one is meant
        float atMost;
    };
    // How long to wait depends on what a hasty tap could do by accident.
    static constexpr Wait kAgain{0.4f, 0.35f, 1.5f};  // press a button twice, as some players always do
    static constexpr Wait kRush{0.4f, 0.2f, 1.5f};    // use one more booster that helps several guests at once
    static constexpr Wait kWindow{0.5f, 0.4f, 4};     // answer a window that the player has just asked for
    static constexpr Wait kMoney{0.8f, 0.6f, 4};      // pay, or answer what has come up by itself
    static constexpr Wait kEvening{1.5f, 0.6f, 4};    // end an evening, or skip words while the player is cooking

    // later: seconds until the player can see something.
    void Await(const Wait& wait, float later = 0) {
        pause_ = wait.pause;
        soonest_ = comes_ = Time::real + later + wait.atLeast;
        latest_ = Time::real + later + wait.atMost;
    }
    void TapGoesOn() {
        if (!HasCome()) comes_ = std::clamp(Time::real + pause_, soonest_, latest_);
    }
    bool TakesTap() {  // false: the tap is hasty, and the wait for a calm one goes on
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

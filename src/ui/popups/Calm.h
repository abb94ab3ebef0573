// A hasty hand taps on at what lay there before, or at what has long done its work. It is heard again after a moment,
// once it pauses. But whoever taps on for longer than such a hand does wants an answer.
#pragma once

#include <algorithm>

#include "engine/time/Time.h"

class Calm {
public:
    void Await(float atLeast) {  // seconds
        constexpr float kLongest = 4;
        soonest_ = Time::real + atLeast;
        latest_ = std::max(soonest_, Time::real + kLongest);
        comes_ = soonest_;
    }
    void TapGoesOn() {
        constexpr float kPause = 0.35f;
        if (!HasCome()) comes_ = std::clamp(Time::real + kPause, soonest_, latest_);
    }
    bool HasCome() const { return Time::real >= comes_; }

private:
    double soonest_ = 0, latest_ = 0, comes_ = 0;
};

// A hasty hand taps on at what lay there before, or at what has long done its work. It is heard again after a moment,
// once it pauses. But whoever taps on for longer than such a hand does wants an answer.
#pragma once

#include <algorithm>

#include "engine/time/Time.h"

class Calm {
public:
    // Seconds; after a pause a tap is another one.
    void Await(float atLeast, float atMost = 4, float pause = 0.35f) {
        pause_ = pause;
        soonest_ = Time::real + atLeast;
        latest_ = std::max(soonest_, Time::real + atMost);
        comes_ = soonest_;
    }
    void TapGoesOn() {
        if (!HasCome()) comes_ = std::clamp(Time::real + pause_, soonest_, latest_);
    }
    // Some hands always tap twice, and mean it once.
    bool IsNewTap() {
        const bool isNew = HasCome();
        if (isNew) Await(0.35f, 1);
        else TapGoesOn();
        return isNew;
    }
    bool HasCome() const { return Time::real >= comes_; }

private:
    float pause_ = 0;
    double soonest_ = 0, latest_ = 0, comes_ = 0;
};

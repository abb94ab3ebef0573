// What no meter of loudness tells: whether the tune is heard through a busy kitchen, and whether anything is heard at
// all.
#pragma once

#include <vector>

#include "engine/sound/Voice.h"

class Clearness {
public:
    void Hear(const std::vector<Heard>& music, const std::vector<Heard>& effects);

    int tune = 0;        // so many notes of a tune
    int covered = 0;     // of these: where a tune lives the effects are louder than the whole band
    double silence = 0;  // seconds of nothing; a blink isn't one

private:
    // Lets only that part of the heights through.
    class Window {
    public:
        double Look(double sample);

    private:
        double slow_[2]{}, fast_[2]{};
    };

    void JudgeSilence();
    void JudgeTune();

    Window tuneWindow_, effectsWindow_;
    double tuneEnergy_ = 0, effectsEnergy_ = 0, energy_ = 0;
    int samples_ = 0, moments_ = 0;
    bool wasSilent_ = false;
};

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
    int bright = 0;      // … and so many above it, where an ear tires soonest
    double silence = 0;  // seconds of nothing; a blink isn't one

private:
    // Lets only that part of the heights through.
    class Window {
    public:
        Window(double from, double to);  // hertz
        double Look(double sample);

    private:
        double low_, high_;
        double slow_[2]{}, fast_[2]{};
    };

    // The band and the effects in one part of the heights.
    class Range {
    public:
        Range(double from, double to) : band_(from, to), effects_(from, to) {}
        void Hear(double band, double effects);
        double Band() const { return bandEnergy_; }
        bool IsCovered() const { return effectsEnergy_ > bandEnergy_; }
        void Forget() { bandEnergy_ = effectsEnergy_ = 0; }

    private:
        Window band_, effects_;
        double bandEnergy_ = 0, effectsEnergy_ = 0;
    };

    void JudgeSilence();
    void JudgeTune();

    Range melody_{350, 1600}, above_{1600, 5000};
    double energy_ = 0;
    int samples_ = 0, moments_ = 0;
    bool wasSilent_ = false;
};

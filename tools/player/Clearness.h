// Measures what no loudness meter tells: whether the tune is heard through a busy kitchen, and whether anything is
// heard at all.
#pragma once

#include <vector>

#include "engine/sound/Voice.h"

class Clearness {
public:
    void Hear(const std::vector<Heard>& music, const std::vector<Heard>& effects);

    int tune = 0;        // how many notes of the tune were heard
    int covered = 0;     // how many of them the effects covered, being louder than the band where a tune lives
    int bright = 0;      // how many the effects covered above that, where an ear tires soonest
    double silence = 0;  // seconds in which nothing was heard; a blink doesn't count

private:
    // Lets only the pitches between two frequencies through.
    class Window {
    public:
        Window(double from, double to);  // hertz
        double Look(double sample);

    private:
        double low_, high_;
        double slow_[2]{}, fast_[2]{};
    };

    // The band and the effects within one range of pitch.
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

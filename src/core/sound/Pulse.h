// A short jingle leads to its last note, a quarter note after its first one, or a half note in the fastest kitchens.
// That last note falls on a beat of the tune.
#pragma once

#include <string_view>

class Pulse {
public:
    explicit Pulse(std::string_view music);  // other music than a restaurant's has no beat to wait for

    // In seconds.
    float ToLastNote() const { return eighth_ * static_cast<float>(leads_); }
    float UntilJingle(float position) const;  // position: seconds of the tune that have been played
    float UntilBeat(float position) const { return Until(position, 1); }
    float UntilTick(float position) const { return Until(position, 2); }  // of the last seconds' clock

    // Seconds until the kitchen's band has come so far; nobody waits for one that isn't heard.
    static float Await(float (Pulse::*moment)(float position) const);
    static bool IsTuneSung();  // the band has struck up, and somebody sings

    // Where an evening's tune strikes in, behind the bars that strike up, the band is loudest. Who speaks just then
    // waits for so many seconds, and is heard behind that chord.
    static float PastFirstChord();

private:
    float Until(float position, int beats) const;  // the next of them, if one counts so many as one

    float eighth_ = 0;
    int leads_ = 0, beat_ = 0;  // eighths
};

// Times a short jingle so that its last note falls on a beat of the kitchen's tune. The last note comes a quarter note
// after the first, or a half note in the fastest kitchens.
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

    // Seconds until the kitchen's tune reaches that moment; 0 if no tune is heard.
    static float Await(float (Pulse::*moment)(float position) const);
    static bool IsTuneSung();  // the band has struck up, and somebody sings

    // A tune is loudest at its first chord, right after its opening. A voice that would begin together with this
    // chord waits for so many seconds.
    static float PastFirstChord();

private:
    float Until(float position, int beats) const;  // seconds until the next beat; with 2 beats, until the next even one

    float eighth_ = 0;
    int leads_ = 0, beat_ = 0;  // eighths
};

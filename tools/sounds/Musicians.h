// Plays the notes of a score as people do. Nobody strikes two notes alike, nor quite on the beat; a tune sings out
// where it climbs; and wind, strings and accordions let a long note bloom.
#pragma once

#include <fluidsynth.h>

#include <array>
#include <map>

#include "Band.h"
#include "Instruments.h"

class Musicians {
public:
    Musicians(fluid_synth_t* instruments, const Version& version) : instruments_(instruments), version_(version) {}

    int Read(fluid_midi_event_t* event);  // what the score says now
    void Play(double seconds);

    static int RecordedAt(int program, int key);  // the key that is struck instead, and tuned to this one

private:
    struct Note {
        int channel, key, strength;  // 0: it ends
    };
    struct Player {
        int program = 0;
        double middle = 0;  // how high has been played lately
        double began = -1;  // the last note
        double late = 0;
        std::map<int, double> ends;  // of each key's last note
        int breath = 127, vibrato = 0;
    };

    double Late(Player& player, bool isDrummer);
    double Swing() const;
    int Strength(const Note& note);
    void Strike(const Note& note);
    void Breathe(int channel);

    fluid_synth_t* instruments_;
    const Version version_;
    Dice dice_{7};
    std::array<Player, 16> players_;
    std::multimap<double, Note> coming_;
    double now_ = 0;
};

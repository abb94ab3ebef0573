// The band: plays a score with the instruments of a General MIDI sound font.
#pragma once

#include "Score.h"
#include "Sound.h"

// The best sound font that is installed; an empty path when there is none.
std::filesystem::path SoundFont();

// How a jingle is played, as it is recorded more than once.
struct Version {
    int higher = 0;         // semitones; for all but the drums
    int leader = 0;         // who plays what is written for the restaurant's own leader: program 127
    double pace = 0;        // quarter notes a minute; 0: as it is written
    bool inThrees = false;  // each of these quarter notes swings, as a beat in 6/8 does
    bool isNight = false;   // the streets are empty, and the room is larger
};
constexpr int kOwnLeader = 127;

// A loop is as long as its bars, and its last notes ring into its first; a jingle is played once and rings out.
Sound Play(const Score& score, bool loops, const Version& version = {});

// One note of one of its instruments, close by and without the room: for the recipes of effects.
std::vector<float> PlayAlone(int program, double hertz, double seconds);

// Listens to an evening as a guest with good ears would: how loud it is, whether one can tell what happens, and whether
// its tune is heard.
#pragma once

#include <filesystem>
#include <string>

#include "Evening.h"

struct Restaurant;

struct Hearing {
    // LUFS
    double music = 0;
    double effects = 0;
    double together = 0;

    double soundsAMinute = 0;
    double cutOff = 0;        // percent of the sounds that were cut off
    double alike = 0;         // the most of one sound that rang together
    double silence = 0;       // seconds of nothing, from the tap on "Play" on
    double tuneAfter = 0;     // seconds from the tap on "Play" to the tune's first note
    double tunes = 0;         // how often a tune began
    double soundsAGuest = 0;  // from the first dish that arrives to the tip in the till
    double covered = 0;       // percent of the tune in which effects are louder than the band
    double bright = 0;        // … and above it, from 1600 to 5000 hertz, where an ear tires soonest
    double refrain = 0;       // how often in an hour the most frequent bar is heard
    std::string mostHeard;    // the sound that is heard most, and how often a minute
};

// wav: a file that keeps what was heard. Beside it lie the same without the tune, and a list of all sounds with their
// times.
Hearing Listen(Plan plan, const std::filesystem::path& wav = {});

// A line for each restaurant, or for that one. False: one of its figures is out of bounds.
bool ListenEverywhere(const Plan& like, const std::filesystem::path& folder, const Restaurant* only = nullptr);

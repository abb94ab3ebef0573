// Listens to an evening as a guest with good ears would: how loud it is, and whether one can tell what happens.
#pragma once

#include <filesystem>
#include <string>

#include "Evening.h"

struct Hearing {
    // LUFS
    double music = 0;
    double effects = 0;
    double together = 0;

    float soundsAMinute = 0;
    float cutOff = 0;  // percent of them
    int alike = 0;     // at most so many rang together
    std::string mostHeard;
    float mostHeardAMinute = 0;
};

// With a file to write to, what is heard is kept there, and a list of all sounds with their times beside it.
Hearing Listen(const Plan& plan, const std::filesystem::path& wav = {});

// A line for each restaurant. False: music or effects have left their band.
bool ListenEverywhere(const Plan& like, const std::filesystem::path& folder);

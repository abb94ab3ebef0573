// Tells how evenings went.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "Evening.h"

struct Score {
    explicit Score(std::span<const Outcome> outcomes);

    int played = 0;
    int won = 0;
    Outcome average;  // of all numbers
    int Percent() const { return played == 0 ? 0 : (100 * won + played / 2) / played; }
    int Open() const;  // percent of the time, until the goal was reached
    int late = 0;      // evenings that were decided in their last fifth
};

std::string TellEvening(const Plan& plan, const Outcome& outcome);
std::string TellEvenings(const Plan& plan, std::span<const Outcome> outcomes);

// What is wrong in the game itself: hangs, crashes, warnings, things that lay over the kitchen. Each once, with the way
// to see it again.
std::vector<std::string> Faults(std::span<const Plan> plans, std::span<const Outcome> outcomes);

// A new player's whole way through the game: from its first start, over every real screen and by taps where the buttons
// are drawn, until a level is won. It finds what would keep a player from going on.
#pragma once

#include <cstdint>
#include <filesystem>

#include "Cook.h"

struct Trip {
    int until = 15;  // this level, with so many stars
    int stars = 1;
    const Skill* skill = &kSkills[1];
    std::uint64_t seed = 1;
    float curiosity = 0;             // how often the player taps something else than what leads on
    std::filesystem::path pictures;  // a folder for pictures on the way; none: there are none
    std::filesystem::path lessons;   // a folder for a picture of each step of a lesson; none: there are none
    int width = 1365, height = 768;  // of the pictures
    int from = 1;                    // all levels before it are won already
    bool shops = true;               // false: buys only what a lesson asks for
    bool isEager = false;            // buys all decoration at once, too, instead of saving for the kitchen
    bool isStrict = false;           // the journey has to be fair, too
    bool isHasty = false;            // plays with a hasty hand
};

// The monkey, from fresh saves and advanced ones: so many romps, each with a seed of its own. False: one went wrong.
bool Romp(std::uint64_t seed, int seeds, bool isHasty);

// Tells of each evening on the terminal, and sums up. False: the player is stuck, which journey-stuck.png shows, or has
// never done something that players do.
bool Travel(const Trip& trip);

// One level, from the first customer to its end, in the game's own kitchen and as fast as the machine allows.
#pragma once

#include <array>
#include <cstdint>
#include <functional>

#include "Cook.h"
#include "Shopping.h"
#include "core/rules/Boosters.h"

struct Plan {
    int level = 1;
    int stars = 1;
    int next = 0;  // for more than one star: the level that comes next on the map; 0: the street is finished
    const Skill* skill = &kSkills[1];
    Upgrades upgrades = Upgrades::Own;
    std::uint64_t seed = 1;
    bool isHelped = false;           // by the booster that the level's screen recommends
    std::optional<Booster> booster;  // comes along, and is used once
    bool isNight = false;            // the night shift of that level's restaurant
    bool isHasty = false;            // plays with a hasty hand
    bool comesFromMap = false;       // through its "Play" and the loading screen
    int patience = 0;  // to find out what can be reached: guests wait so many seconds, and no goal ends the evening
};

// What came of an evening. Plain numbers only, as they come from another process.
struct Outcome {
    enum End : unsigned char { Won, TooLittle, Burnt, Binned, SomebodyLeft, Hung, Crashed };

    End end = Crashed;
    bool countsCoins = true;
    bool isHard = false;
    int reached = 0;  // of the goal
    int goal = 0;
    int stage = 0;         // the round that a night shift has reached
    int specialities = 0;  // dishes of a night shift that a daily goal counts

    int dishes = 0;  // coins for dishes
    int tips = 0;
    int combos = 0;

    int served = 0;  // customers
    int lost = 0;
    int burnt = 0;  // things
    int binned = 0;

    int taps = 0;
    int covered = 0;    // taps that something else caught
    float seconds = 0;  // of play
    float idle = 0;     // seconds with nothing to do
    float alone = 0;    // seconds without a guest who waits
    float open = 0;     // seconds until the goal was reached
    int before = 0;     // guests who had been served or lost by then
    float millis = 0;   // how long the machine took

    // What the game warned of and what was wrong with it, a line each; and when and how each fault was seen.
    std::array<char, 1000> complaints{};
    std::array<char, 4000> moments{};
};

// The witness is told after each step how many seconds it took: to see or hear the evening.
Outcome PlayEvening(const Plan& plan, const std::function<void(float)>& witness = {});

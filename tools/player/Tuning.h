// Sets a restaurant's goals by playing: each level is played by many players of the kinds that its star class is meant
// for, and its goal becomes what enough of each kind reach.
#pragma once

#include <span>
#include <string>

#include "Cook.h"
#include "core/rules/Restaurants.h"

// A kind of player who should win so many of 100 evenings, if need be with a booster.
struct Aim {
    const Skill* skill;
    int wins;
    bool isHelped = false;
};

// The first star is for everybody, though one may lose a hot level now and then. The second one is worth a practised
// hand, but the streets ask for some of them, so nobody may be shut out. The third is for those who like it hard.
std::span<const Aim> AimsOf(int stars, bool isHard);

// How many of 100 evenings an average player should win.
constexpr int MeantToBeWon(int stars, bool isHard) { return stars == 1 ? (isHard ? 83 : 95) : stars == 2 ? 80 : 65; }

// Writes the restaurant's page in assets/gamedata/played, or only the lines of one level or star class, and
// tells meanwhile how far it is. False: it couldn't be written, and is what it was.
bool Tune(const Restaurant& restaurant, int seeds, int onlyLevel = 0, int onlyStars = 0);

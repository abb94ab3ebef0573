// The player's way through the game: level by level to the gate of the next restaurant, back for the stars that it
// costs, and at last for all the stars that are left. The map, the cook and the level screen ask here.
#pragma once

#include <vector>

#include "core/rules/Restaurants.h"

struct PlayersWay {
    // The level to play next: the new one, or else one that brings another star. 0: all stars of the game are won.
    static int Next();
    // The level to play after this star of a level was won. Second and third stars are collected street by street, and
    // only at the end of a street the way leads on.
    static int After(int level, int star);
    static int StarInPassing();  // the level whose second star is won on the way through a new street. 0: none is due
    static int StarsInPassing(const Restaurant& street);  // the most second stars that are won before its gate opens
    static int Newest();        // the highest level that may be played, in a street that is open
    static int NextOrNewest();  // for players who want to go on, also when all stars of the game are won
    static int Here();          // the level at which the cook stands on the map

    // The levels of a street that bring this star next, in the order in which they are played: from one on, and round
    // again. Levels that slow hands can win come first.
    static std::vector<int> LevelsFor(int star, const Restaurant& street, int from);

    // The gate of the next restaurant, and what is missing to open it.
    struct Gate {
        const Restaurant* restaurant = nullptr;  // null: all restaurants are open
        int stars = 0;
        int levels = 0;

        bool LacksOnlyStars() const { return restaurant && levels <= 0 && stars > 0; }
        bool MayOpen() const { return restaurant && stars <= 0 && levels <= 0; }
        // The next win opens the gate, if it brings this star. A first star also brings a level.
        bool OpensWith(int star) const {
            return restaurant && !MayOpen() && stars <= 1 && levels <= (star == 1 ? 1 : 0);
        }
    };
    static Gate NextGate();
    static bool MayOpen(const Restaurant& restaurant);  // the restaurant is the next one, and nothing is missing
};

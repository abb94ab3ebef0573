// The player's way through the game: level by level to the gate of the next restaurant, back for the stars that it
// costs, and at last for all the stars that are left. The map, the cook and the level screen ask here.
#pragma once

#include <vector>

#include "core/rules/Restaurants.h"

struct PlayersWay {
    // The level to play next: the new one, or else one that brings another star. All stars of the game are won: 0
    static int Next();
    // The same for a player who has just won this star of a level. Second and third stars are collected street by
    // street, and only at the end of one the way leads on.
    static int After(int level, int star);
    static int StarInPassing();  // the level whose second star is won on the way through a new street. None is due: 0
    static int StarsInPassing(const Restaurant& street);  // so many at most, until its gate
    static int Newest();        // the highest level that may be played, in a street that is open
    static int NextOrNewest();  // for who wants to play on, also when all stars of the game are won
    static int Here();          // where the player waits for it on the map

    // The levels of a street that bring such a star next, in the order in which they are played: from one on, and round
    // again. What slow hands can win, too, comes first.
    static std::vector<int> LevelsFor(int star, const Restaurant& street, int from);

    // The gate of the next restaurant, and what is missing to open it.
    struct Gate {
        const Restaurant* restaurant = nullptr;  // null: all restaurants are open
        int stars = 0;
        int levels = 0;

        bool LacksOnlyStars() const { return restaurant && levels <= 0 && stars > 0; }
        bool MayOpen() const { return restaurant && stars <= 0 && levels <= 0; }
        // The next win opens it, if it brings such a star. A first one also brings a level.
        bool OpensWith(int star) const {
            return restaurant && !MayOpen() && stars <= 1 && levels <= (star == 1 ? 1 : 0);
        }
    };
    static Gate NextGate();
    static bool MayOpen(const Restaurant& restaurant);  // the next restaurant, if nothing is missing for it
};

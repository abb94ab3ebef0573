// The stars of a level: none to three, one for each of its goals. Each is also a star to spend on the next street.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/storage/Stored.h"

struct LevelStars {
    static constexpr int kMost = 3;

    static inline StoredFamily stars{"LevelUp{Level}", PreferenceKey::Travels, 0, {0, kMost}};
    static int Of(int level);
    static int Of(const Restaurant& restaurant);  // the stars of all its levels together
    static bool AreAllWon();  // all stars of the whole game: from then on every level is played for fun

    static bool OnlyFirst(int level);  // only first stars can be won: the first restaurant isn't done

    // A level was won, or left behind for gems. The same star isn't earned twice.
    static void Earn(int level, int number);

    // Gives a level the stars that a mail, a tester or a new order of the streets wants: nobody gets anything to spend
    // for that.
    static void Set(int level, int number);
    static void Forget(int level);
};

// The stars of a level: none to three, one for each of its goals. Each is also a star to spend on the next street.
#pragma once

#include <string>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/storage/PlayerProgress.h"

struct LevelStars {
    static constexpr int kMost = PlayerProgress::kStars;

    static int Of(int level);
    static int Of(const Restaurant& restaurant);  // the stars of all its levels together
    static int All();                             // all stars that were won in the whole game
    static bool AreAllWon();  // all stars of the whole game: from then on every level is played for fun

    // Until the player has finished the first restaurant, this level offers no second star.
    static bool OnlyFirst(int level);
    static bool IsBeginner();  // only first stars can be won yet: such a player meets one new thing after the other

    // The player has won a level, or has bought the star for gems: the next level opens. The same star isn't earned
    // twice.
    static void Earn(int level, int number);

    // Sets a level's stars, for a mail from the makers, a tester or a new order of the streets. The player gets no
    // stars to spend for them.
    static void Set(int level, int number);
    static void Forget(int level);

private:
    friend struct PlayerGameData;
    static const std::vector<std::string>& Keys();  // of all levels, for copies of the progress
};

// A rule holds until the last guest has gone, also when the goal was reached long before. What the player reads about
// that.
#pragma once

#include <string>

#include "core/rules/GoalTypes.h"

struct BrokenRule {
    static const LevelRule* Find();  // the one that the evening stumbled over; none if only its goal was missed
    static std::string TillClosing(const LevelRule& rule);  // "Nothing may burn till closing!"
    static std::string TillClosing(const GoalType& goal);   // for all of its rules
};

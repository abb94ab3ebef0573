// A rule holds until the last guest has gone, also when the goal was reached long before. This finds the broken rule,
// and has the words for it.
#pragma once

#include <string>

#include "core/state/GoalTypes.h"

struct BrokenRule {
    static const LevelRule*
    Find();  // the rule that ended the evening or the night; none: the goal was missed, or the player has closed
    static std::string TillClosing(const LevelRule& rule);  // "Nothing may burn till closing!"
    static std::string TillClosing(const GoalType& goal);   // what can still be broken of the goal's rules; else empty
};

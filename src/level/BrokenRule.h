// Finds the rule that ended an evening, and has the words for it. A rule holds until the last guest has gone, also when
// the goal was reached long before.
#pragma once

#include <string>

#include "core/state/GoalTypes.h"

struct BrokenRule {
    // The rule that ended the evening or the night. Null: the goal was missed, or the player has closed the kitchen.
    static const LevelRule* Find();
    static std::string TillClosing(const LevelRule& rule);  // "Nothing may burn till closing!"
    static std::string TillClosing(const GoalType& goal);   // all its rules that can still be broken; empty: none
};

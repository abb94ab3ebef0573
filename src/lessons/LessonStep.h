// A step of a lesson, as a row of its table.
#pragma once

#include <string_view>
#include <vector>

#include "engine/stage/Object.h"

struct LessonStep {
    using Things = std::vector<Ref<Object>>;

    int number;
    Things (*lit)();  // what stays in the light; the hand points at the first
    bool hasHand = true;

    // Where a tap leads that says "I see": to a step, or to the end of the lesson, under this key. Where there is
    // neither, the player does what the hand shows, and the kitchen asks for the next step.
    int next = 0;
    std::string_view learnt{};
    int event = 0;  // told to the statistics

    bool IsExplanation() const { return next || !learnt.empty(); }
};

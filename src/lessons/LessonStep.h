// A step of a lesson, as a row of its table.
#pragma once

#include <string_view>
#include <vector>

#include "engine/stage/Object.h"

class PlayerController;

struct LessonStep {
    using Things = std::vector<Ref<Object>>;
    static constexpr int kNone = -1;

    int number;

    // What stays in the light; the hand points at the first. A station is named as in its drawing, and is lit together
    // with the guest's wish.
    std::string_view station{};
    std::string_view beside{};  // a second station: where the food goes
    Things (*lit)() = nullptr;
    bool hasHand = true;
    bool tapsTwice = false;     // one tap isn't enough
    bool waitsForFood = false;  // the hand comes when the food is done

    // Where a tap leads that says "I see": to a step, or to the end of the lesson, under this key. Where there is
    // neither, the player does what the hand shows, and the kitchen asks for the next step.
    int next = kNone;
    std::string_view learnt{};
    int event = 0;       // told to the statistics
    bool isDark = true;  // false: only the kitchen is dark, so that the guests can be watched
    bool isSad = false;  // the cook's face

    bool IsExplanation() const { return next != kNone || !learnt.empty(); }
    Things Lit() const;

    static Things Soda();                        // the full glass, and the order of the last guest
    static PlayerController* GuestWhoOrdered();  // the first who waits for a dish, if anybody does
};

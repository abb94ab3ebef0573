// A step of a lesson, as a row of its table: what the cook says and shows, and what a tap leads to.
#pragma once

#include <string_view>
#include <vector>

#include "core/rules/Openings.h"
#include "engine/stage/Object.h"
#include "lessons/LessonPanel.h"

class PlayerController;

struct LessonStep {
    using Things = std::vector<Ref<Object>>;
    static constexpr int kNone = -1;

    // The key under which a lesson is learnt: Feature::Clock, or "TutorialTomato".
    struct Key : std::string_view {
        constexpr Key() = default;
        template <class Lesson>
        constexpr Key(const Lesson& lesson) : std::string_view(Opening(lesson).lesson) {}
    };

    int number;
    std::string_view words{};  // their key. None: the lesson's, with the step's number behind it

    // What stays in the light; the hand points at the first. In a kitchen a station is named as in its drawing, and is
    // lit together with the guest's wish.
    Things (*lit)() = nullptr;
    std::string_view station{};
    std::string_view beside{};  // a second station: where the food goes
    bool hasHand = true;
    bool tapsTwice = false;     // one tap isn't enough
    bool waitsForFood = false;  // the hand comes when the food is done

    // What a tap does, in this order: the lesson is learnt, something happens, a step follows. None of them: the player
    // does what the hand shows, and the game asks for the next step.
    Key learnt{};
    void (*onward)() = nullptr;
    int next = kNone;

    int event = 0;       // told to the statistics
    bool isDark = true;  // false: only the kitchen is dark, so that the guests can be watched
    bool isSad = false;  // the cook's face
    LessonPanel::Where where = LessonPanel::Anywhere;
    void (*also)(LessonPanel&) = nullptr;  // what only this step has

    bool IsExplanation() const { return next != kNone || !learnt.empty() || onward; }
    LessonPanel Panel(std::string_view lesson) const;  // whose words begin so

    static Things Soda();                        // the full glass, and the order of the last guest
    static PlayerController* GuestWhoOrdered();  // the first who waits for a dish, if anybody does

private:
    Things Lit() const;
};

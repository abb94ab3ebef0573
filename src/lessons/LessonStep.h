// A step of a lesson, as a row of its table: what the cook says and shows, and what a tap leads to.
#pragma once

#include <string_view>
#include <vector>

#include "core/rules/Openings.h"
#include "engine/stage/Object.h"

class PlayerController;
struct LessonPanel;

struct LessonStep {
    using Things = std::vector<Ref<Object>>;
    static constexpr int kNone = -1;

    // The key under which a lesson is learnt: Feature::Clock, or "TutorialTomato".
    struct Key : std::string_view {
        constexpr Key() = default;
        template <class Lesson>
        constexpr Key(const Lesson& lesson) : std::string_view(Opening(lesson).lesson) {}
    };
    // Where the cook stands. AbovePanel: it fills the screen, and he makes himself small. InColumn: to the right of
    // something large, with his words below him in short lines.
    enum Where : unsigned char { Anywhere, AbovePanel, InColumn };

    int number = 0;
    std::string_view words{};  // their key. None: the lesson's, with the step's number behind it

    // What stays in the light; the hand points at the first. In a kitchen a station is named as in its drawing, and is
    // lit together with the guest's wish. Neither: the thing that the lesson is about, if it has one.
    Things (*lit)() = nullptr;
    std::string_view station{};
    std::string_view beside{};  // a second station: where the food goes
    bool hasRing = true;        // around the first
    bool hasHand = true;        // it is to be tapped, or soon will be
    bool tapsTwice = false;     // only the second tap does it
    bool waitsForFood = false;  // ring and hand come when the food is done

    // What a tap does, in this order: the lesson is learnt, something happens, and unless that has ended the lesson, a
    // step follows. None of them: the player does what the hand shows, and the game asks for the next step.
    Key learnt{};
    void (*onward)() = nullptr;
    int next = kNone;

    int event = 0;       // told to the statistics
    bool isDark = true;  // false: only the kitchen is dark, so that the guests can be watched
    bool isSad = false;  // the cook looks sad: it is bad news
    Where where = Anywhere;
    void (*also)(LessonPanel&) = nullptr;  // what only this step has

    constexpr bool IsExplanation() const { return next != kNone || !learnt.empty() || onward; }

    static Things Soda();                        // the full glass, and the order of the last guest
    static PlayerController* GuestWhoOrdered();  // the first who waits for a dish, if anybody does
};

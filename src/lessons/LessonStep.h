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
    // Where the cook stands. AbovePanel: a panel fills the screen, and the cook makes himself small. InColumn: to the
    // right of something large, with his words below him in short lines.
    enum Where : unsigned char { Anywhere, AbovePanel, InColumn };

    int number = 0;
    std::string_view words{};  // the key of the words. None: the lesson's key, with the step's number behind it

    // What stays in the light. The hand points at the first thing. In a kitchen a station is named as in its drawing,
    // and is lit together with the guest's wish. Where a step names neither, the thing that the lesson is about is lit,
    // if there is one.
    Things (*lit)() = nullptr;
    std::string_view station{};
    std::string_view beside{};  // a second station, to which the food goes
    bool hasRing = true;        // a ring is drawn around the first thing
    bool hasHand = true;        // the first thing is to be tapped, now or soon
    bool tapsTwice = false;     // only a second tap does it
    bool waitsForFood = false;  // ring and hand come when the food is done

    // What a tap does, in this order: the lesson is learnt, something happens, and unless that has ended the lesson, a
    // step follows. None of them: the player does what the hand shows, and the game asks for the next step.
    Key learnt{};
    void (*onward)() = nullptr;
    int next = kNone;

    int event = 0;       // the number that the statistics are told
    bool isDark = true;  // false: only the kitchen is dark, so that the guests can be watched
    bool isSad = false;  // the cook looks sad: it is bad news
    Where where = Anywhere;
    void (*also)(LessonPanel&) = nullptr;  // adds what only this step has

    constexpr bool IsExplanation() const { return next != kNone || !learnt.empty() || onward; }

    static Things Soda();                        // the full glass, and the order of the last guest
    static PlayerController* GuestWhoOrdered();  // the first guest who waits for a dish; null: nobody does
};

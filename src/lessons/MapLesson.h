// A lesson of the map is one record: what it teaches, when it comes, and what the cook says. docs/adding.md tells how
// to add one.
#pragma once

#include <initializer_list>
#include <span>
#include <string_view>

#include "core/rules/Openings.h"
#include "lessons/LessonStep.h"

struct MapLesson {
    struct Moment {
        enum Place : unsigned char { ItsLevel, FirstStreet, AnyStreet };

        Place place;      // on the screen of the level that brings it; or on the map, which goes to the first street
        bool (*isDue)();  // when the player arrives on the map

        constexpr Moment(Place itsPlace, bool (*isItDue)()) : place(itsPlace), isDue(isItDue) {}
    };

    std::string_view name;  // tavolin --scene lesson/<name> shows it
    Opening of;             // until this is learnt, the lesson comes again
    Moment begins;
    // One follows the other, and with the last one it is learnt.
    std::initializer_list<LessonStep> steps;
    bool isLearntThere = false;  // only where the last step leads to

    int First() const { return steps.begin()->number; }

    static std::span<const MapLesson> All();
    static std::span<const LessonStep> Steps();  // of all lessons, by their numbers
    static const MapLesson& With(int step);
};

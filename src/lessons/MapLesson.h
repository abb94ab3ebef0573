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

        Place place;      // the screen of the level that brings it; the first street, to which the map goes; or any
        bool (*isDue)();  // asked when the player arrives in a street

        constexpr Moment(Place itsPlace, bool (*isItDue)()) : place(itsPlace), isDue(isItDue) {}
    };

    std::string_view name;  // tavolin --scene lesson/<name> shows it
    Opening of;             // until this is learnt, the lesson comes again
    Moment begins;
    std::initializer_list<LessonStep> steps;  // in their order. After the last one the lesson is learnt
    bool isLearntThere = false;               // learnt only once the player has done it where the last step leads

    int First() const { return steps.begin()->number; }

    static std::span<const MapLesson> All();
    static std::span<const LessonStep> Steps();  // of all lessons, by their numbers
    static const MapLesson& With(int step);
};

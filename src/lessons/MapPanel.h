// The steps of the map's lessons as a table: what the cook shows, where he stands, and what a tap leads to.
#pragma once

#include <optional>
#include <vector>

#include "core/rules/Openings.h"
#include "engine/stage/Object.h"
#include "lessons/MapStep.h"

class TutorialMap;

struct MapPanel {
    static constexpr int kNone = -1;
    static constexpr float kScroll = 0.6f;  // seconds in which the street brings a thing into sight

    // Where the cook speaks. Unless he is free to find a place, a title makes way for him.
    enum Where { Anywhere, AbovePopup, AboveLevelScreen, InColumn };

    static const MapPanel* Of(int step);  // null: there is no such step

    int number;
    Ref<Object> (*lit)() = [] { return Ref<Object>(); };
    std::vector<Ref<Object>> (*spokenOf)() = nullptr;  // what else is lit, because the cook speaks of it
    bool hasHand = true;
    bool letsShop = false;  // while "Upgrade" has a mark, it can be tapped, too; afterwards the lesson goes on here

    // A tap: which lesson is learnt with it, which booster it switches on, what else it does, and which step follows.
    // None of them: the cook waits for an answer.
    std::optional<Opening> learnt = {};
    std::optional<Booster> takes = {};
    void (TutorialMap::*onward)() = nullptr;
    int next = kNone;

    int event = 0;  // told to the statistics
    int (*numberInWords)() = nullptr;
    const char* moreWords = nullptr;  // follow those of the step, whose key is "Tutorial10" and its number
    Where where = Anywhere;
    int (*opensLevel)() = nullptr;          // the level whose screen opens before a word is said
    void (*pays)(const Object&) = nullptr;  // hands out what the words promise

    bool AwaitsAnswer() const { return !onward && next == kNone && !learnt; }
    void GoOn(TutorialMap& lesson) const;
    std::vector<Ref<Object>> InTheWay(const Ref<Object>& shown) const;
};

// What the text files say about evenings: goals, moods and star classes for all restaurants, and each one's own plans.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "Goals.h"
#include "Kitchen.h"

struct Mood {
    double pressure = 1, patience = 1, seconds = 1, dishes = 1;  // times the restaurant's own
    std::string guests;                                          // who comes
    std::vector<int> goals;                                      // that suit it; none: any with so many rules
    int rules = 0;
    double asks = 1;
    int bar = 100;
    bool isHard = false;
    int clockFrom = 0;           // from this star on, its evenings run against the clock; 0: never
    bool racesForCoins = false;  // for second stars
    int firstStar = 0;           // the goal that first stars ask for instead of just coins; 0: none

    bool IsPlain() const { return goals.empty(); }  // an evening like any other
    bool IsRush() const { return clockFrom != 0; }
    bool NeedsClock(int stars) const { return IsRush() && stars >= clockFrom; }
};

struct Curve {
    double first = 0, last = 0;
    double At(double way) const { return first + (last - first) * way; }  // 0 at the first evening, 1 at the last
};

struct StarClass {
    Curve tap;
    double begins = 0, lasts = 0, pressure = 1, patience = 1, asks = 1;
    std::string coinsEnd, guestsEnd;  // how evenings with such a goal end: with time, customers, or either
};

// The same for all restaurants.
struct CommonPlans {
    explicit CommonPlans(SQLite::Database& database);

    const Goal* NewGoalAt(int level) const;
    int Twin(int goal) const;  // the same goal with the other end: by the clock, or with the last guest
    // The same goal, but counting coins, or guests.
    int CountingCoins(int goal) const { return Counting(true, goal); }
    int CountingGuests(int goal) const { return Counting(false, goal); }
    const std::vector<std::string>& WaveOf(int level, int stars) const;

    std::map<int, Goal> goals;
    std::map<std::string, Mood> moods;
    std::map<int, std::vector<std::string>> waves;  // by the level that begins it
    std::map<int, StarClass> classes;

private:
    int Counting(bool coins, int goal) const;
    int NumberOf(const Goal& wanted, int otherwise) const;
};

// The plans of a single restaurant.
struct HousePlans {
    HousePlans(SQLite::Database& database, const std::string& restaurant);

    struct Step {
        int level = 0;
        MenuNumbers menu = {};
        bool isNews = false;  // the player sees something new
        std::string mood = "lesson";
    };
    struct Wish {
        std::string mood;
        int goal = 0;
        int order = 0;
    };
    // Where evenings of a star class enter the wave of moods.
    struct Entry {
        size_t place = 0, stride = 1;
        std::vector<int> asked;  // goals that other streets had before; the first has waited longest
    };
    // What was found by playing an evening. It holds only as long as the evening still has this goal and this menu.
    struct Played {
        int target = 0;
        int patience = 0;
        int goal = 0;
        std::string mood;
        std::string menu;                    // "3 1 0"
        std::map<int, std::string> growing;  // the menu while the street still grows, by the level that is next
    };
    struct Settled {
        int goal = 0;
        int target = 0;
    };
    const Step& StepAt(int level, int stars = 1) const;
    bool IsUnsuited(const std::string& mood, int stars) const {
        return unsuited.contains(mood) && stars <= unsuited.at(mood);
    }
    const Wish* WishFor(int level) const { return wishes.contains(level) ? &wishes.at(level) : nullptr; }

    Curve pressure, seconds, patience, dishes, spread, gaps, again;
    std::map<int, Step> steps;
    std::map<int, Step> secondRound;  // what is kept back for those who come for a second star
    std::map<int, Entry> entries = {{1, {}}, {2, {}}, {3, {}}};  // by star class
    std::map<int, Wish> wishes;
    std::map<int, double> habits;                       // order kind: how much more often than others it is asked for
    std::map<int, int> insteadOf;                       // by the goal that the kitchen doesn't suit
    std::map<std::string, int> unsuited;                // moods that it does without, up to so many stars
    std::map<std::pair<int, int>, Played> played;       // by level and star class; it holds over what the curves say
    std::map<std::pair<int, int>, Settled> settled;     // goals set by hand, which hold over those found by playing
    std::map<std::pair<int, int>, double> settledGaps;  // seconds from one guest to the next, set by hand
};

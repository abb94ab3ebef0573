// Tells how evenings went, and whether a restaurant's levels are worth playing.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "Evening.h"

struct Score {
    explicit Score(std::span<const Outcome> outcomes);

    int played = 0;
    int won = 0;
    Outcome average;  // of all numbers
    int Percent() const { return played == 0 ? 0 : (100 * won + played / 2) / played; }
};

std::string TellEvening(const Plan& plan, const Outcome& outcome);
std::string TellEvenings(const Plan& plan, std::span<const Outcome> outcomes);

// What is wrong in the game itself: hangs, crashes, warnings, things that lay over the kitchen. Each once, with the way
// to see it again.
std::vector<std::string> Faults(std::span<const Plan> plans, std::span<const Outcome> outcomes);

// A restaurant's levels, each played so many times by one kind of player, and then as often by a slow one.
class Book {
public:
    Book(std::span<const Plan> plans, std::span<const Outcome> outcomes, int times);

    std::string Overview() const;  // the share of evenings that are won, at one, two and three stars
    std::string Details() const;

    // Every level can be won with each of its stars, and a slow player can lose it with one of them at least.
    bool IsWorthPlaying() const;

private:
    struct Page {
        const Plan& plan;
        std::span<const Outcome> evenings;
        Score score;
        Score slow;

        bool IsHopeless() const { return score.won == 0; }
        bool IsDull() const { return slow.won == slow.played; }
        const char* Mark() const { return IsHopeless() ? "!" : IsDull() ? "~" : " "; }
        int Reached(int percent) const;  // by the best so many percent
    };
    std::vector<Page> pages_;
};

// A restaurant's levels, each played many times: how often they are won, and whether that is as it is meant.
#pragma once

#include <string>
#include <vector>

#include "Report.h"

class Book {
public:
    Book(const Restaurant& restaurant, const Plan& like, const std::vector<int>& classes);

    // The restaurant's evenings for further stars while the street still grows, on the first day with each new menu.
    static Book WhileGrowing(const Restaurant& restaurant, const Plan& like);

    void Play(int times);
    void PlaySlowly(int times);  // for comparison
    void PlayDoubtful();         // again and again, those that seem far too hard: a few evenings may be bad luck

    std::string Overview() const;  // the share of evenings that are won, at one, two and three stars
    std::string Details() const;
    std::vector<std::string> Faults(bool alsoOfBalance) const;

private:
    Book() = default;

    struct Page {
        Plan plan;
        std::vector<Outcome> evenings{}, slow{};

        int MeantToBeWon() const;  // of 100
        bool IsTooHard() const;
        std::string Won() const;
        int Reached(int percent) const;  // by the best so many percent
    };

    void Play(const std::vector<Page*>& pages, int times, bool isSlow);
    std::vector<Page*> All();
    Score ScoreOf(int stars) const;
    int PercentOfSlow(int stars) const;
    int MeantToBeWon(int stars) const;

    std::vector<Page> pages_;
    std::vector<int> classes_;
    int times_ = 0;            // how often every level was played
    std::vector<Plan> plans_;  // of all evenings
    std::vector<Outcome> outcomes_;
};

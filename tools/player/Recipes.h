// What is best to tap in any kitchen. It knows no dish by heart: it reads the kitchen's plan as a graph, in which what
// lies in a place is a node, and a tap on a tray or on the row before is an edge.
#pragma once

#include <vector>

#include "kitchens/common/Kitchen.h"

class Recipes {
public:
    struct Tap {
        Object* thing = nullptr;  // none: there is nothing to do
        bool isTwice = false;
    };

    explicit Recipes(Kitchen& kitchen) : kitchen_(kitchen) {}

    // wanted: the codes of dishes, the most urgent first.
    Tap Best(const std::vector<int>& wanted, bool mayBin);
    Object* Anything() const;  // something that may be tapped by mistake

private:
    // A place is to hold `goal`, and then to hand it to `next`.
    struct Job {
        Place* place;
        Foods goal;
        Place* next;
    };

    void Plan(const PlaceRow& row, Foods goal, Place* next);
    void FinishSlips();
    std::vector<Foods> Portions(const PlaceRow& row, Foods goal) const;
    bool Leads(const Place& place, Foods held, Foods goal, const std::vector<Foods>& portions) const;
    bool IsTaken(const Place& place, const Place* next) const;
    const Job* JobOf(const Place* place) const;

    bool Lands(const Job& job, Foods food);
    bool IsTooEarly(const Place& place, Foods missing) const;
    Object* Advance(const Job& job);
    Object* Serve(const std::vector<int>& wanted) const;
    Object* Rescue(Place& pan);
    Tap Tidy();

    Kitchen& kitchen_;
    bool mayBin_ = true;
    std::vector<Job> jobs_;
    std::vector<RowName> crowded_;  // rows that lack a place for something
    std::vector<Place*> inTheWay_;
};

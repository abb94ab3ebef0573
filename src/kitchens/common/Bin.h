// The bin. Food flies into it, and the place where the food lay is free at once.
#pragma once

#include "engine/stage/Component.h"

class Place;

class Bin final : public Component {
public:
    void TakeDish(Place& plate);                 // throws away a dish that no guest wants
    void TakeBurnt(Place& pan, bool isPaidFor);  // throws away burnt food, from the fire
    void Take(Place& place);                     // lets food fly into the bin; the caller sees to the evening's rules

    void OnPress(const Touch&) override;
    void OnEnter(const Touch& touch) override;

private:
    void Explain();
    void Gulp();
};

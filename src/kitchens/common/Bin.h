// The bin: what is thrown away flies into it, and its place is free at once.
#pragma once

#include "engine/stage/Component.h"

class Place;

class Bin final : public Component {
public:
    void TakeDish(Place& plate);                 // a dish that no guest wants
    void TakeBurnt(Place& pan, bool isPaidFor);  // burnt food, from the fire
    void Take(Place& place);                     // food flies into the bin; the caller sees to the evening's rules

    void OnPress(const Touch&) override;
    void OnEnter(const Touch& touch) override;

private:
    void Explain();
    void Gulp();
};

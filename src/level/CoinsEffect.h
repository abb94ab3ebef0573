// The tip that a happy customer leaves on the counter. A tap takes it, or the player gets it a second later; until then
// no other guest gets the place.
#pragma once

#include "engine/stage/Object.h"

class CoinsEffect final : public Component {
public:
    int id = 0;     // the place at the counter on which the tip lies
    int bonus = 0;  // coins; 0: no tip lies there

    explicit CoinsEffect(int place) : id(place) {}

    void DestroyCoins();  // the player gets the tip without a tap

    void OnCreate() override;
    void OnEnable() override;
    void OnPress(const Touch&) override;

private:
    void Drop();
    void Take();
    bool Rings() const;

    Vec2 rest_;
    double fell_ = -1;
};

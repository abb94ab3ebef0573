// Whatever can be handed to a customer: a dish on its plate, a full glass. A tap gives it to the one who has waited
// longest for it. What nobody wants goes into the bin at a second, quick tap.
#pragma once

#include "engine/stage/Object.h"

class PlayerController;
struct Dish;

class ServeTap : public Component {
public:
    int idFood = 0;     // the code of what is here; 0 is nothing
    int PriceFood = 0;  // what the last one brought

    void ClickButton();
    void OnPress(const Touch&) final { ClickButton(); }

protected:
    // How the restaurants differ.
    virtual ServeTap* FullNeighbour() { return nullptr; }  // serves in the place of an empty glass
    virtual bool IsDrink() const { return false; }
    virtual Object& Food() = 0;   // as it is seen here
    virtual void MakeRoom() = 0;  // it has left: the next can be made
    virtual bool CanBeBinned() const = 0;
    virtual void ThrowAway() = 0;

private:
    static constexpr float kQuick = 0.5f;  // seconds between two taps that throw something away

    const Dish* WhatIsHere() const;
    PlayerController* WhoWaitsLongest() const;
    void Serve(PlayerController& customer);
    void CaculatorCoins();
    void NobodyWantsIt();
    void Bin();

    double firstTap_ = -kQuick;
};

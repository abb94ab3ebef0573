// The sign that warns before food is thrown away in an evening that forbids it. It says how many more taps throw the
// food away: one for burnt food, two for a dish.
#pragma once

#include "engine/stage/Component.h"
#include "numbers/Menu.h"
#include "ui/popups/Calm.h"

class Place;

class BinWarning final : public Component {
public:
    // Takes a tap on food that nobody wants. The second of two taps brings the sign. True: the player has read the
    // sign, and throws the food away all the same.
    static bool TakesTap(Place& place, bool isSecondTap);
    static void Raise(Place& place);

    explicit BinWarning(const Place& over);

    void OnFrame() override;

private:
    bool Confirms();  // true: that was the last tap, and the food goes

    const Place& over_;
    const Foods food_;
    Calm calm_;  // tells whether the player means a tap
    double lastTap_ = Time::real;
    int tapsToGo_;  // taps that are left until the food is thrown away
    bool isTapHere_ = true;
};

// The sign that warns before food is thrown away in an evening that forbids it. It says what another tap there does, or
// two more on a dish; they count once the player had time to read it, at any pace. If the player cooks on, the sign
// goes, and the dish stays. On burnt food the sign stays, too.
#pragma once

#include "engine/stage/Component.h"
#include "numbers/Menu.h"
#include "ui/popups/Calm.h"

class Place;

class BinWarning final : public Component {
public:
    // Takes a tap on food that would go into the bin; the second one brings the sign. True: the player has read it, and
    // throws the food away all the same.
    static bool Defy(Place& place, bool isSecondTap);
    static void Raise(Place& place);

    explicit BinWarning(const Place& over);

    void OnFrame() override;

private:
    bool Hear();

    const Place& over_;
    const Foods food_;
    Calm calm_;  // whether a tap is meant
    double lastTap_ = Time::real;
    int tapsToGo_;  // until the food is thrown away
    bool isTapHere_ = true;
};

// The sign that warns before food is thrown away in an evening that forbids it. It says what another tap there does, or
// two more on a dish; they count once the player had time to read it. If the player cooks on, the sign goes, and the
// dish stays. On burnt food the sign stays, too.
#pragma once

#include "engine/stage/Component.h"
#include "numbers/Menu.h"
#include "ui/popups/Calm.h"

class Place;

class BinWarning final : public Component {
public:
    // True: the player has read the sign, and throws the food away all the same. If there is no sign yet, the second of
    // two quick taps brings it.
    static bool IsDefied(Place& place, bool isSecondTap);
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

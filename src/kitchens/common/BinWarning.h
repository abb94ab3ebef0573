// The sign over what may not be thrown away: it tells what a tap there would do, or two on a dish. They do it at any
// rhythm, once there was time to read the sign, or the player has paused since. Some players always tap twice on a
// dish: if they cook on, the sign goes, and nothing is lost. Burnt food keeps its sign as long as it lies there.
#pragma once

#include "engine/stage/Component.h"
#include "numbers/Menu.h"
#include "ui/popups/Calm.h"

class Place;

class BinWarning final : public Component {
public:
    // Whether this tap throws away what lies there, in spite of the sign. The second of two quick taps brings it.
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
    int tapsToGo_;  // that are meant
    bool isTapHere_ = true;
};

// The sign over what may not be thrown away: it tells what two more taps there would do. They do it at any rhythm, once
// there was time to read the sign, or the player has paused since. Some players always tap twice: if they cook on, the
// sign goes, and nothing is lost.
#pragma once

#include "engine/stage/Component.h"
#include "numbers/Menu.h"
#include "ui/popups/Calm.h"

class Place;

class BinWarning final : public Component {
public:
    // Whether this tap throws away what lies there, in spite of the sign. The second of two quick taps brings it.
    static bool IsDefied(Place& place, bool isSecondTap);

    explicit BinWarning(const Place& over);

    void OnFrame() override;

private:
    bool Hear();

    const Place& over_;
    const Foods food_;
    Calm calm_;  // whether a tap is meant
    double lastTap_ = Time::real;
    int taps_ = 0;  // that were meant
    bool isTapHere_ = true;
};

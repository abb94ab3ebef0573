// Over a window, and over all that lies behind it: as long as it is in, no tap is heard.
#pragma once

#include "engine/stage/Component.h"
#include "engine/stage/Object.h"

class Earplug final : public Component {
public:
    // Seconds for a window that opens now. One that no tap has asked for lies where the player is still tapping at
    // something else.
    static float FirstMoment();
    static constexpr float kUnexpected = 0.8f;

    static Earplug& PutIn(Object& window);

    // Whoever still taps at what lay there before hasn't read anything yet: it stays until that has ended, too. But
    // whoever taps on for longer than a hasty hand does wants an answer.
    static constexpr float kLongest = 4;
    void TakeOutAfter(float seconds);
    void TakeOut() { object.Destroy(); }

    void OnPress(const Touch&) override;
    void OnAway(bool away) override;  // whoever comes back hasn't read anything either

private:
    double soonest_ = 0, latest_ = 0;
};

// Over a window, and over all that lies behind it: as long as it is in, no tap is heard.
#pragma once

#include "engine/stage/Component.h"
#include "engine/stage/Object.h"
#include "ui/popups/Calm.h"

class Earplug final : public Component {
public:
    // Seconds for a window that opens now. One that no tap has asked for lies where the player is still tapping at
    // something else.
    static float FirstMoment();
    static constexpr float kUnexpected = 0.8f;

    static Earplug& PutIn(Object& window);

    // Whoever still taps at what lay there before hasn't read anything yet: the earplug stays until that has ended,
    // too.
    void TakeOutAfter(float seconds);
    void TakeOut() { object.Destroy(); }

    void OnPress(const Touch&) override { calm_.TapGoesOn(); }
    void OnFrame() override;
    void OnAway(bool away) override;  // whoever comes back hasn't read anything either

private:
    bool isTimed_ = false;
    Calm calm_;
};

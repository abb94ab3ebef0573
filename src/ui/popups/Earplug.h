// An unseen cover over a window and all that lies behind it: no tap gets through until it is taken out.
#pragma once

#include "engine/stage/Component.h"
#include "engine/stage/Object.h"
#include "ui/popups/Calm.h"

class Earplug final : public Component {
public:
    static Earplug& PutIn(Object& window);

    void TakeOutAfter(const Calm::Wait& wait);
    // … for a window that opens now. If it opens by itself, it is deaf for longer: the player still taps at something
    // else.
    void TakeOutOnceOpen(const Calm::Wait& wait = Calm::kWindow);
    void TakeOut() { object.Destroy(); }

    void OnPress(const Touch&) override { calm_.TapGoesOn(); }
    void OnClick(const Touch&) override {}  // or the object that it belongs to would hear the tap
    void OnFrame() override;
    void OnAway(bool away) override;  // a player who comes back hasn't read anything yet

private:
    bool isTimed_ = false;
    Calm calm_;
};

// An invisible cover over a window and the scene behind it. It takes every tap until it is removed.
#pragma once

#include "engine/stage/Component.h"
#include "engine/stage/Object.h"
#include "ui/popups/Calm.h"

class Earplug final : public Component {
public:
    static Earplug& PutIn(Object& window);

    void TakeOutAfter(const Calm::Wait& wait);
    // For a window that opens now: removes the cover once the window is open. If the window opens by itself, taps are
    // ignored for longer, since the player is still busy with something else.
    void TakeOutOnceOpen(const Calm::Wait& wait = Calm::kWindow);
    void TakeOut() { object.Destroy(); }

    void OnPress(const Touch&) override { calm_.TapGoesOn(); }
    void OnClick(const Touch&) override {}  // takes the tap, which would otherwise go to the window
    void OnFrame() override;
    void OnAway(bool away) override;  // a player who comes back hasn't read anything yet

private:
    bool isTimed_ = false;
    Calm calm_;
};

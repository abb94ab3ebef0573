// What all popups do in the same way: a popup pops open when it is shown, and shrinks away once, however often it is
// asked to. It moves on real time, since the game may be paused behind it.
#pragma once

#include "core/screen/CoversScene.h"
#include "engine/stage/Object.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/PopupMotion.h"
#include "ui/popups/Unfolding.h"

class Popup : public Component {
public:
    // The parts of every popup, by the names that they have in its drawing.
    Ref<Object> imgBlack;  // darkens what lies behind
    Ref<Object> panelObject;

    void Close();
    bool IsClosing() const { return cover_.isClosing; }
    void CostsGems();  // called by the popup's price tags: taps are ignored for longer, as they cost gems

    void OnCreate() override;
    void OnEnable() override;
    void OnAway(bool away) override;

protected:
    static constexpr float kOnceOpen = PopupMotion::timeStart;
    virtual float DarkensAfter() const { return 0; }  // seconds; some popups let their panel grow in the dusk
    // The second of two quick taps must not press a button that the player hasn't seen yet.
    virtual Calm::Wait ListensAfter() const { return Calm::kWindow; }
    virtual void WhenClosing() {}  // called when the popup begins to shrink
    virtual void WhenClosed() { object.Destroy(); }

    static void Shake(Object& part);  // for a button that can't do what it says, or a purse with too few gems

private:
    Button* WayOut() const;
    void Listen();
    Earplug& TurnDeaf();

    CoversScene& cover_ = object.Add<CoversScene>([this] { return WayOut(); });
    Ref<Earplug> earplug_;  // keeps taps off the popup and what lies behind it
    Unfolding parts_;
    bool costsGems_ = false;
};

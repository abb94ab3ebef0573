// What all popups do in the same way: one pops open when it is shown, and shrinks away once, however often it is asked
// to. It moves on real time, since the game may be paused behind it.
#pragma once

#include "engine/stage/Object.h"

class Popup : public Component {
public:
    // In its drawing they have these names.
    Ref<Object> imgBlack;  // darkens what lies behind
    Ref<Object> panelObject;

    void Close();
    bool IsClosing() const { return isClosing_; }

    void OnCreate() override;
    void OnEnable() override;

protected:
    virtual void WhenClosing() {}  // it begins to shrink
    virtual void WhenClosed() { object.Destroy(); }

private:
    bool isClosing_ = false;
};

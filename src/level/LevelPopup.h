// The popups of a level lie hidden in its scene, and may open more than once. The guests beside them rise from below,
// and the buttons that stand alone pop in a moment after the panel.
#pragma once

#include <vector>

#include "ui/popups/KeptPopup.h"

class LevelPopup : public KeptPopup {
public:
    std::vector<Ref<Object>> guests;  // the guests beside the popup, at their places in the drawing
    std::vector<Ref<Object>> late;    // buttons and bars that come after the panel

    void OnCreate() override;
    void OnEnable() override;

protected:
    void BringLate(float wait);  // seconds
    void WhenClosing() override;

private:
    std::vector<Vec2> places_;  // where the guests stand
};

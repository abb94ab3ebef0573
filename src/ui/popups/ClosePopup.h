// Pops in when it is shown, and shrinks away at a touch.
#pragma once

#include "engine/stage/Component.h"

class ClosePopup final : public Component {
public:
    void closePopup();  // hides the popup, so that it can be shown again

    void OnEnable() override;
    void OnPress(const Touch&) override { closePopup(); }
};

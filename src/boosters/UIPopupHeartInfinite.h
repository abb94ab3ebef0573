// Levels cost no hearts for a while: how long that lasts, counted down. It opens after a purchase that brought them.
#pragma once

#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class UIPopupHeartInfinite final : public Popup {
public:
    UIPopupHeartInfinite();

    Ref<Text> txtTime = Words(object["panelObject/Time/txtTime"]);

    void OnCountDown();
    void ClosePopup() { Close(); }

    void OnEnable() override;
};

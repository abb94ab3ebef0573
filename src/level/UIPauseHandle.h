// The popup with which the back key asks whether to close the game. Meanwhile all is silent.
#pragma once

#include "core/sound/Silence.h"
#include "ui/popups/Popup.h"

class UIPauseHandle final : public Popup {
public:
    UIPauseHandle();

    void OnClickBtnYes();
    void OnClickBtnNo() { Close(); }

    void OnEnable() override;

private:
    const Silence silence_;
};

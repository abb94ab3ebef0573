// A level with all three stars was tapped: there is nothing left to earn in it. Once every star of the game is won, it
// can still be played for fun.
#pragma once

#include <functional>

#include "engine/text/Text.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class PopupNotJob final : public KeptPopup {
public:
    PopupNotJob();

    int level = 1;  // the level that the popup tells of
    std::function<void()> playForFun;

    Ref<Text> txtLevel = Words(object["panelObject/Title/txtLevel"]);
    Ref<Text> txtLv2 = Words(object["panelObject/Face/txtLv2"]);

    Ref<Text> txtMessage = Words(object["panelObject/txtMessage"]);
    Ref<Text> txtOK = Words(object["panelObject/btnOK/txtOK"]);

    void ClosePopup() { Close(); }
    void PressOK();

    void OnEnable() override;
};

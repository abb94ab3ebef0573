// A level with all three stars was tapped: there is nothing left to earn in it.
#pragma once

#include "engine/text/Text.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class PopupNotJob final : public KeptPopup {
public:
    PopupNotJob();

    int level = 1;  // the level that the popup tells of

    Ref<Text> txtLevel = Words(object["panelObject/Title/txtLevel"]);
    Ref<Text> txtLv2 = Words(object["panelObject/Face/txtLv2"]);

    void ClosePopup() { Close(); }

    void OnEnable() override;
};

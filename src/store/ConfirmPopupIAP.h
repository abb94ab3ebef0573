// The player has too few gems for something: this popup leads to the store, or back.
#pragma once

#include "core/screen/Lacks.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class ConfirmPopupIAP final : public Popup {
public:
    ConfirmPopupIAP();

    Ref<Text> txtContent = Words(object["panelObject/txtContent"]);

    void OnSetData(Lacks what);  // coins or gems
    void GoToShop();
};

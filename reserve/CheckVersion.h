// Tells of a newer version of the game. The player can put it off, unless the old one is of no use any more.
#pragma once

#include <string_view>

#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class Text;

class CheckVersion final : public Popup {
public:
    Ref<Text> txtContent = Words(object["panelObject/txtContent"]);
    Ref<Object> btnUpdate = object["panelObject/Buttons/btnUpdate"];
    Ref<Object> btnLate = object["panelObject/Buttons/btnLate"];

    static void OnShowUpdateVersion();  // with what the game database says of it

    void SetInfor(std::string_view forceUpdate, std::string_view content);  // "YES" forces it

    void ClickUpdate();
    void ClickBtnLate() { Close(); }

protected:
    void WhenClosed() override;
};

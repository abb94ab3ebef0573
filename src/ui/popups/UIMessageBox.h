// A message with a yes, a no and a cross. Each of them closes the box.
//
//     UIManager::Instance().CreateUIMsgBox(object).Init({.msg = "Again?", .txtYes = "Yes", .chooseYes = Play}, 6);
#pragma once

#include <functional>
#include <string>

#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class UIMessageBox final : public Popup {
public:
    struct MsgBoxData {
        std::string msg;
        std::string txtYes;  // without a caption the button is hidden
        std::string txtNo;
        std::function<void()> chooseYes;
        std::function<void()> chooseNo;
        std::function<void()> chooseClose;
    };

    Ref<Button> btnYes = object["panelObject/Buttons/btnYes"].GetOrAdd<Button>();
    Ref<Button> btnNo = object["panelObject/Buttons/btnNo"].GetOrAdd<Button>();
    Ref<Button> btnClose = object["panelObject/btnClose"].GetOrAdd<Button>();
    Ref<Text> txtMessage = Words(object["panelObject/txtMessage"]);
    Ref<Text> txtYes = Words(object["panelObject/Buttons/btnYes/txtYes"]);
    Ref<Text> txtNo = Words(object["panelObject/Buttons/btnNo/txtNo"]);

    void Init(MsgBoxData msgBoxData, int orderInLayer);
    void OnClose() { Close(); }

    void OnStart() override;

private:
    void Offer(Button& button, std::function<void()> choose);
};

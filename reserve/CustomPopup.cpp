#include "reserve/CustomPopup.h"

#include "core/screen/Layer.h"
#include "core/support/Links.h"
#include "engine/store/Preferences.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

bool CustomPopup::NeedCustomerPopup() {
    return Preferences::GetString("CanshowCustomPopup") == "YES" && !Preferences::HasKey("ShowCustomPopUpInday");
}

void CustomPopup::OnShowCustomerPopup(const std::function<void()>& goOn) {
    Object* canvas = Stage::Find("Canvas");
    if (!canvas) return goOn();
    const auto follow = [goOn] {
        Links::Open(Preferences::GetString("custom_popup_url"));
        Preferences::SetInt("ShowCustomPopUpInday", 1);
        goOn();
    };
    UIMessageBox& box = UIManager::Instance().CreateUIMsgBox(*canvas);
    box.Init({.msg = Preferences::GetString("custom_popup_text"),
              .txtYes = Preferences::GetString("custom_popup_yes"),
              .txtNo = Preferences::GetString("custom_popup_no"),
              .chooseYes = follow,
              .chooseNo = goOn,
              .chooseClose = goOn},
             Layer::OverPopup);
    box.btnClose->object.Show(!box.btnNo->object.IsShown());  // a list without words for it leaves a way on, too
    Object& title = box.object["panelObject/Title"];
    title.Show();
    title["txtTitle"].GetOrAdd<Text>().Show(Preferences::GetString("custom_popup_name"));
}

/*
 * Decides whether the message of the settings list is due, and shows it in a message box. Each
 * answer ends in goOn, as does a missing canvas, so the caller gets on in any case. Only following
 * the link is stored.
 */
#include "reserve/CustomPopup.h"

#include "core/screen/Layer.h"
#include "core/state/SettingsList.h"
#include "core/storage/OnceADay.h"
#include "core/support/Links.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
const OnceADay notice{"ShowCustomPopUp", PreferenceKey::Stays};
Stored<bool> isAccepted{"ShowCustomPopUpInday", PreferenceKey::Device};
}  // namespace

bool CustomPopup::NeedCustomerPopup() {
    // This has to come before the check below, or an acceptance from an earlier day would still
    // hold the message back.
    if (notice.IsDue()) isAccepted.Forget();
    return SettingsList::Text("CanshowCustomPopup") == "YES" && !isAccepted.IsThere();
}

void CustomPopup::OnShowCustomerPopup(const std::function<void()>& goOn) {
    Object* canvas = Stage::Find("Canvas");
    if (!canvas) return goOn();
    const auto follow = [goOn] {
        Links::Open(SettingsList::Text("custom_popup_url"));
        isAccepted = true;
        // The day is noted together with the acceptance; otherwise the next question could find it
        // still due and forget the answer.
        notice.Note();
        goOn();
    };
    UIMessageBox& box = UIManager::Instance().CreateUIMsgBox(*canvas);
    box.Init({.msg = SettingsList::Text("custom_popup_text"),
              .txtYes = SettingsList::Text("custom_popup_yes"),
              .txtNo = SettingsList::Text("custom_popup_no"),
              .chooseYes = follow,
              .chooseNo = goOn,
              .chooseClose = goOn},
             Layer::OverPopup);
    box.btnClose->object.Show(!box.btnNo->object.IsShown());  // a list without words for it leaves a way on, too
    Object& title = box.object["panelObject/Title"];
    title.Show();
    title["txtTitle"].GetOrAdd<Text>().Show(SettingsList::Text("custom_popup_name"));
}

// The settings popup: loudness, language, the player's account, and a mail to the makers.
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/text/Text.h"
#include "settings/LanguageFlags.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class UIPopupMoreLanguage;

class SettingControler final : public Popup, public LanguageFlags {
public:
    static inline Ref<SettingControler> intance;
    static inline Announcement<> languageIsChosen;  // for screens that have put their words together themselves

    Ref<UIPopupMoreLanguage> uiPoupMoreLanguage;
    Object& panel = object["panelObject"];
    Ref<Object> btnLogin = panel["Buttons/btnLogin"];
    Ref<Object> btnFacebookLogOut = panel["Buttons/btnFacebookLogOut"];
    Ref<Object> btnGoogleLogOut = panel["Buttons/btnGoogleLogOut"];
    Ref<Object> btnRestore = panel["Buttons/btnRestore"];
    Ref<Object> iconGift = panel["Buttons/btnLogin/iconGift"];  // a present for players who log in for the first time
    Ref<Text> txtUserId = Words(panel["txtUserId"]);

    void ChooseLanguage(int id);
    void OnSettingFlagButton(int id);

    void UpdateUI();  // shows the button to log in, or to log out
    void OnClickLoginBtn();
    void OnClickLogOutBtn();
    void RestoreButton();
    void SendEmail();
    void ClosedPopup() { Close(); }

    void OnCreate() override;
    void OnEnable() override;

protected:
    void WhenClosed() override;  // hides the popup, so that it can be shown again

private:
    void LogOut();
};

/*
 * Runs the settings popup. On being enabled it shows the buttons that fit the player's purchases
 * and account, and its handlers then change the language, log in or out, restore purchases or open
 * a mail. Logging in and out go on after the handler has returned: the login popup calls back into
 * UpdateUI, while a logout waits behind a sign. Both need the network, and without it the player
 * is told so instead.
 */
#include "settings/SettingControler.h"

#include "ads/AdsController.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/sound/SoundManager.h"
#include "core/support/Links.h"
#include "core/support/NameOf.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/time/Tween.h"
#include "engine/touch/Rows.h"
#include "online/APIServerHandler.h"
#include "online/Account.h"
#include "online/AccountSync.h"
#include "online/DataLoginUtils.h"
#include "settings/LanguageFlags.h"
#include "settings/SupportMail.h"
#include "settings/UIPopupMoreLanguage.h"
#include "store/IAPControler.h"
#include "store/StarterPackControler.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
Stored<bool> heartsAreRestored{"RestoreHeart", PreferenceKey::Travels};  // an older version of the game did that

void HearClick() { SoundManager::SoundButtonClick(); }
}  // namespace

void SettingControler::OnCreate() {
    Popup::OnCreate();
    intance = *this;
}

void SettingControler::OnEnable() {
    Popup::OnEnable();
    // With no language stored yet the game starts in English. Going through ChooseLanguage also
    // sets idCountry and tells the listeners.
    if (!GameSupport::playersLanguage.IsThere()) ChooseLanguage(GameSupport::EN);

    // Any one of these three marks hides the button. Only its presence is asked for, not its
    // value.
    const bool hasRestored =
        heartsAreRestored.IsThere() || IAPControler::hasRestored.IsThere() || StarterPackControler::isBought.IsThere();
    if (btnRestore) btnRestore->Show(IAPControler::IsReady() && !hasRestored);
    if (iconGift) iconGift->Show(!AccountSync::isRewarded.IsThere());
    UpdateUI();
    QuenorAnalyticsManager::Settings_clicked_on_map_UI();
}

// Changes the language. Drawn texts follow by themselves, and screens of the map that put their texts together listen.
void SettingControler::ChooseLanguage(int id) {
    // This also drops the -1 that OnGetLanguageID gives for an unknown code, and keeps the cast
    // below within the enum.
    if (id < 0 || id >= GameSupport::kLanguages) return;
    // The language must change before the announcement and the refresh of the flags, because
    // OnRefreshFlagPopup reads it back from LocalizationText.
    LocalizationText::SetLanguage(NameOf(static_cast<GameSupport::LANGUAGE>(id)));
    LanguageFlags::idCountry = id;
    languageIsChosen();
    if (uiPoupMoreLanguage) uiPoupMoreLanguage->OnRefreshFlagPopup();
}

void SettingControler::OnSettingFlagButton(int id) {
    ChooseLanguage(id);
    HearClick();
}

void SettingControler::UpdateUI() {
    const LOGIN_TYPE account = DataLoginUtils::SyncLoginType();
    if (btnFacebookLogOut) btnFacebookLogOut->Show(account == LOGIN_TYPE::FACEBOOK);
    if (btnGoogleLogOut) btnGoogleLogOut->Show(account == LOGIN_TYPE::GOOGLE);
    // Any login type but Facebook and Google counts as not logged in here. Without an account
    // service there is nothing to log in to, so the button stays hidden.
    if (btnLogin) btnLogin->Show(Account::service && account != LOGIN_TYPE::FACEBOOK && account != LOGIN_TYPE::GOOGLE);
    const int user = DataLoginUtils::SyncUserId();
    // A number of 0 or below means there is no user to name, and the text is emptied.
    if (txtUserId) txtUserId->Show(user > 0 ? "UserId : " + std::to_string(user) : "");
    // The login button's parent also holds the logout and restore buttons. They are laid out last,
    // once each has been shown or hidden, which is why OnEnable settles btnRestore before it calls
    // UpdateUI.
    if (btnLogin && btnLogin->Parent())
        PutInRows(*btnLogin->Parent(), {.columns = 0, .gap = {16, 0}, .isCentred = true});
}

void SettingControler::OnClickLoginBtn() {
    HearClick();
    if (!SkeletonIRVExample::HasInternet()) return PlayerLacks(Lacks::Network);
    // The player may finish logging in after this popup is gone, so the callback holds a Ref and
    // looks at it first.
    UIManager::Instance().CreateUILogin(object, Layer::OverPopup, [popup = Ref(*this)] {
        if (popup) popup->UpdateUI();
    });
}

void SettingControler::OnClickLogOutBtn() {
    HearClick();
    if (!SkeletonIRVExample::HasInternet()) return PlayerLacks(Lacks::Network);
    UIManager::Instance().CreateUIMsgBox(object).Init({.msg = LocalizationText::GetText("log-out-question"),
                                                       .txtYes = LocalizationText::GetText("yes"),
                                                       .txtNo = LocalizationText::GetText("no"),
                                                       .chooseYes = [this] { LogOut(); }},
                                                      Layer::OverPopup);
}

// The waiting sign is the asker: once it has given up, a late answer changes nothing.
void SettingControler::LogOut() {
    // Serves two cases: no network at the start, and a sign that has waited too long.
    const auto giveUp = [] { PlayerLacks(Lacks::Network); };
    // Asked again, as the connection may have dropped while the question stood open.
    if (!SkeletonIRVExample::HasInternet()) return giveUp();
    // The sign goes under the popup's parent, because WhenClosed hides the popup's own object.
    Object& sign = UIManager::Instance().CreateLoadIndicator(*object.Parent(), Layer::OverPopup, giveUp).object;
    APIServerHandler::DoLogOutAction(sign, [&sign] { UIManager::Instance().HideLoadIndicator(&sign); });
}

void SettingControler::RestoreButton() {
    HearClick();
    IAPControler::Restore();
}

void SettingControler::SendEmail() {
    HearClick();
    // This comes before SupportMail, which writes the customer type into the mail.
    IAPControler::GetTypeCustomer();
    MakePresentCode();
    Links::Open(SupportMail());
}

void SettingControler::WhenClosed() {
    object.Hide();
    AdsController::ShowAdIntertitial();
}

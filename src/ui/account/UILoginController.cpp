/*
 * Logs the player in through one of two services, syncs the progress and then closes. Begin guards
 * both buttons and puts up the loading indicator; the service's answer goes to GameLoginEvent,
 * which reports a failure or announces loggedIn and starts the sync. WhenClosed then answers the
 * opener before it announces isClosed.
 */
#include "ui/account/UILoginController.h"

#include "core/screen/Lacks.h"
#include "core/screen/UIConstant.h"
#include "core/support/SkeletonIRVExample.h"
#include "online/APIServerHandler.h"
#include "online/AccountSync.h"
#include "online/DataLoginUtils.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIManager.h"

UILoginController::UILoginController() {
    Tie(object["panelObject/btnSocial"], [this] { OnClickFacebookSignIn(); });
    Tie(object["panelObject/btnGames"], [this] { OnClickGoogleSignIn(); });
    Tie(object["panelObject/btnClose"], [this] { Close(); });
}

bool UILoginController::Begin() {
    if (waiting_ || IsClosing()) return false;
    // A login type above DEVICE means that the login itself went through, so giving up then just
    // closes the popup.
    const auto giveUp = [this] { DataLoginUtils::SyncLoginType() > LOGIN_TYPE::DEVICE ? Close() : SayItFailed(); };
    if (SkeletonIRVExample::HasInternet())
        waiting_ = UIManager::Instance().CreateLoadIndicator(object, object.drawOrder.value_or(0) + 1, giveUp).object;
    else PlayerLacks(Lacks::Network);
    // False without a network, as no indicator was made, and so the caller starts no login.
    return static_cast<bool>(waiting_);
}

// The notice doesn't say why, as the login may have been cancelled, refused or cut off.
void UILoginController::SayItFailed() { ShowNotice(LocalizationText::GetText("login-failed")); }

void UILoginController::OnClickGoogleSignIn() {
    if (Begin()) APIServerHandler::LoginGoogleAccount(*this, [this](bool isIn) { GameLoginEvent(isIn); });
}

void UILoginController::OnClickFacebookSignIn() {
    if (Begin()) APIServerHandler::LoginByFacebook(*this, [this](bool isIn) { GameLoginEvent(isIn); });
}

void UILoginController::GameLoginEvent(bool isLoggedIn) {
    if (!isLoggedIn) {
        if (waiting_) UIManager::Instance().HideLoadIndicator(waiting_.Get());
        return SayItFailed();
    }
    loggedIn();
    // The popup closes whether or not the sync worked. It is held by a Ref because it may be gone
    // by then.
    AccountSync::Instance().Sync([popup = Ref(*this)](bool) {
        if (popup) popup->Close();
    });
}

void UILoginController::WhenClosed() {
    // Both are taken into locals first, as goOn may destroy this popup and its members with it.
    const auto goOn = std::move(callBackClose);
    const Ref<Object> popup = object;
    if (goOn) goOn();
    UIManager::Instance().DeleteUIPopupPool(UIConstant::UI_Login, popup.Get());
    isClosed();
}

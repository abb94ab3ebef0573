// The popup in which the player logs in.
#pragma once

#include <functional>

#include "engine/stage/Announcement.h"
#include "ui/popups/Popup.h"

class UILoginController final : public Popup {
public:
    UILoginController();

    static inline Announcement<> loggedIn;
    static inline Announcement<> isClosed;  // comes after the answer to the code that opened the popup

    std::function<void()> callBackClose;

    void Init(int orderInLayer, std::function<void()> whenClosed) {
        object.drawOrder = orderInLayer;
        callBackClose = std::move(whenClosed);
    }

    void OnClickGoogleSignIn();
    void OnClickFacebookSignIn();

private:
    bool Begin();
    static void SayItFailed();
    void GameLoginEvent(bool isLoggedIn);
    void WhenClosed() override;

    Ref<Object> waiting_;
};

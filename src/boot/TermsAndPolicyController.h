// Asks a new player to agree with the terms. It stays until they do, and never comes back.
#pragma once

#include <functional>

#include "ui/popups/Popup.h"

class TermsAndPolicyController final : public Popup {
public:
    TermsAndPolicyController();

    static bool IsAccepted();
    static void Ask(std::function<void()> thenGoOn);

    void TermOfServiceButton();
    void PrivacyPolicyButton();
    void AcceptTermAndPolicyButton();

protected:
    void WhenClosed() override;

private:
    std::function<void()> goOn_;
};

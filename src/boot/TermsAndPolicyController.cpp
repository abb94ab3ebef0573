/*
 * Holds up the start until the player accepts. Ask copies the panel onto the canvas and leaves it
 * the callback; the accept button stores the consent and closes the panel, and WhenClosed then
 * runs the callback. The two reading buttons leave the answer untouched.
 */
#include "boot/TermsAndPolicyController.h"

#include "core/sound/SoundManager.h"
#include "core/state/SettingsList.h"
#include "core/storage/Stored.h"
#include "core/support/Links.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"

namespace {
Stored<int> answer{"TermsAndPolicyAccepted", PreferenceKey::Device};
constexpr int kAccepted = 1;  // any other stored value is no consent

void Read(const std::string& page, const char* inShort) {
    SoundManager::SoundButtonClick();
    // A page that is not set, or that can't be opened, is replaced by a short text within the
    // game.
    if (page.empty() || !Links::Open(page)) ShowNotice(LocalizationText::GetText(inShort));
}
}  // namespace

TermsAndPolicyController::TermsAndPolicyController() {
    imgBlack = object["termsAndPolicyControllerPanel/imgBlack"];
    panelObject = object["termsAndPolicyControllerPanel/panelObject"];
    Tie((*panelObject)["btnTerms"], [this] { TermOfServiceButton(); });
    Tie((*panelObject)["btnPrivacy"], [this] { PrivacyPolicyButton(); });
    Tie((*panelObject)["btnAccept"], [this] { AcceptTermAndPolicyButton(); });
}

bool TermsAndPolicyController::IsAccepted() { return answer == kAccepted; }

void TermsAndPolicyController::Ask(std::function<void()> thenGoOn) {
    const Template* panel = Template::Find("Prefab/TermsAndPolicy");
    Object* canvas = Stage::Find("Canvas");
    // With no panel or canvas to ask on, the start goes on at once, and as no answer is stored,
    // the next start asks again.
    if (!panel || !canvas) return thenGoOn();
    panel->Copy(*canvas).Get<TermsAndPolicyController>()->goOn_ = std::move(thenGoOn);
}

void TermsAndPolicyController::TermOfServiceButton() { Read(SettingsList::Text("TermsPage"), "terms-text"); }
void TermsAndPolicyController::PrivacyPolicyButton() { Read(SettingsList::Text("PrivacyPage"), "privacy-text"); }

void TermsAndPolicyController::AcceptTermAndPolicyButton() {
    answer = kAccepted;
    Close();
}

void TermsAndPolicyController::WhenClosed() {
    // Taken out of the member first, because the callback must outlive this object, which is
    // destroyed before the call.
    const auto goOn = std::move(goOn_);
    object.Destroy();
    if (goOn) goOn();
}

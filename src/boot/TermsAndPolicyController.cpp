#include "boot/TermsAndPolicyController.h"

#include "core/sound/SoundManager.h"
#include "core/support/App.h"
#include "core/support/Links.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/Preferences.h"

bool TermsAndPolicyController::IsAccepted() { return Preferences::GetInt("TermsAndPolicyAccepted") == 1; }

void TermsAndPolicyController::Ask(std::function<void()> thenGoOn) {
    const Template* panel = Template::Find("Prefab/TermsAndPolicy");
    Object* canvas = Stage::Find("Canvas");
    if (!panel || !canvas) return thenGoOn();
    panel->Copy(*canvas).Get<TermsAndPolicyController>()->goOn_ = std::move(thenGoOn);
}

void TermsAndPolicyController::TermOfServiceButton() {
    PlaySoundOf(&SoundManager::SoundButtonClick);
    Links::Open(App::termsPage);
}

void TermsAndPolicyController::PrivacyPolicyButton() {
    PlaySoundOf(&SoundManager::SoundButtonClick);
    Links::Open(App::privacyPage);
}

void TermsAndPolicyController::AcceptTermAndPolicyButton() {
    Preferences::SetInt("TermsAndPolicyAccepted", 1);
    Close();
}

void TermsAndPolicyController::WhenClosed() {
    const auto goOn = std::move(goOn_);
    object.Destroy();
    if (goOn) goOn();
}

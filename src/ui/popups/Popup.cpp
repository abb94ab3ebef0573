#include "ui/popups/Popup.h"

#include <algorithm>

#include "core/screen/Dusk.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "engine/time/Tween.h"
#include "ui/popups/Earplug.h"

void Popup::OnCreate() {
    if (!imgBlack) imgBlack = object.Child("imgBlack");
    if (!panelObject) panelObject = object.Child("panelObject");
}

void Popup::OnEnable() {
    isClosing_ = false;
    TurnDeaf();
    ListenOnceTapsEnd();
    object.scale = {1, 1};
    if (imgBlack) GameSupportUI::Darken(*imgBlack, DarkensAfter());
    if (panelObject) {
        GameSupportUI::OpenPanel(*panelObject);
        parts_.Begin(*panelObject);
    }
    SoundManager::Play("panel_opens");  // the click was the button's; many open by themselves
}

void Popup::Close() {
    if (isClosing_) return;
    isClosing_ = true;
    TurnDeaf();
    WhenClosing();
    PlaySoundOf(&SoundManager::SoundButtonClosed);
    if (imgBlack) Dusk::Fall(*imgBlack);
    GameSupportUI::ClosePanel(panelObject ? *panelObject : object, [this] {
        Listen();
        WhenClosed();
    });
}

void Popup::TurnDeaf() {
    Listen();
    earplug_ = Earplug::PutIn(object).object;
}

// Any window that no tap has asked for needs its first moment; some need one also after a tap.
void Popup::ListenOnceTapsEnd() {
    earplug_->Get<Earplug>()->TakeOutAfter(std::max(ListensAfter(), Earplug::FirstMoment()));
}

// Whoever comes back from another window looks at this one anew.
void Popup::OnAway(bool away) {
    if (away || isClosing_ || earplug_) return;
    TurnDeaf();
    earplug_->Get<Earplug>()->TakeOutAfter(Earplug::kUnexpected);
}

void Popup::Listen() {
    if (earplug_) earplug_->Destroy();
}

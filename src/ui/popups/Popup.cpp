#include "ui/popups/Popup.h"

#include "core/screen/Dusk.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "engine/time/Tween.h"

void Popup::OnCreate() {
    if (!imgBlack) imgBlack = object.Child("imgBlack");
    if (!panelObject) panelObject = object.Child("panelObject");
}

void Popup::OnEnable() {
    isClosing_ = false;
    TurnDeaf().TakeOutOnceOpen(ListensAfter());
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
    SoundManager::SoundButtonClosed();
    if (imgBlack) Dusk::Fall(*imgBlack);
    GameSupportUI::ClosePanel(panelObject ? *panelObject : object, [this] {
        Listen();
        WhenClosed();
    });
}

Earplug& Popup::TurnDeaf() {
    Listen();
    return *(earplug_ = Earplug::PutIn(object));
}

// A player who comes back from another program has to find this popup again first.
void Popup::OnAway(bool away) {
    if (!away && !isClosing_ && !earplug_) TurnDeaf().TakeOutAfter(Calm::kMoney);
}

void Popup::Listen() {
    if (earplug_) earplug_->TakeOut();
}

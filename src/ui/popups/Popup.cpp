#include "ui/popups/Popup.h"

#include "core/screen/Dusk.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "engine/stage/Graphic.h"
#include "engine/time/Tween.h"

void Popup::OnCreate() {
    if (!imgBlack) imgBlack = object.Child("imgBlack");
    if (!panelObject) panelObject = object.Child("panelObject");
}

void Popup::OnEnable() {
    isClosing_ = false;
    TurnDeaf();
    if (ListensAfter() > 0) After(ListensAfter(), &Popup::Listen, Clock::Real);
    else Listen();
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
    constexpr float kEverywhere = 10000;
    Cancel(&Popup::Listen);
    if (earplug_) return;
    earplug_ = object.AddChild();
    earplug_->rect = Rect::Around({}, {kEverywhere, kEverywhere});
    earplug_->Add<Area>();
}

void Popup::Listen() {
    if (earplug_) earplug_->Destroy();
}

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
    object.scale = {1, 1};
    if (imgBlack) GameSupportUI::Darken(*imgBlack, DarkensAfter());
    if (panelObject) {
        GameSupportUI::OpenPanel(*panelObject);
        parts_.Begin(*panelObject);
    }
    PlaySoundOf(&SoundManager::SoundButtonClick);
}

void Popup::Close() {
    if (isClosing_) return;
    isClosing_ = true;
    WhenClosing();
    PlaySoundOf(&SoundManager::SoundButtonClosed);
    if (imgBlack) Dusk::Fall(*imgBlack);
    GameSupportUI::ClosePanel(panelObject ? *panelObject : object, [this] { WhenClosed(); });
}

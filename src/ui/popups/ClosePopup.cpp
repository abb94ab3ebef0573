#include "ui/popups/ClosePopup.h"

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

void ClosePopup::OnEnable() { Tween::Scale(object, 1, 0.2f).As(Ease::OutBack).Real(); }

void ClosePopup::closePopup() { Shrink(&Object::Hide); }
void ClosePopup::closePopupNoads() { Shrink(&Object::Destroy); }

void ClosePopup::Shrink(void (Object::*then)()) {
    Tween::Scale(object, 0, 0.2f).As(Ease::InBack).Real().Then([&popup = object, then] { (popup.*then)(); });
    PlaySoundOf(&SoundManager::SoundButtonClosed);
}

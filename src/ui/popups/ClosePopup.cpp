/*
 * Scales the popup up when it is enabled, and down to nothing before hiding it.
 */
#include "ui/popups/ClosePopup.h"

#include "core/sound/SoundManager.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

void ClosePopup::OnEnable() { Tween::Scale(object, 1, 0.2f).As(Ease::OutBack).Real(); }

void ClosePopup::closePopup() {
    // Ends at scale 0, from where OnEnable lets it grow again.
    Tween::Scale(object, 0, 0.2f).As(Ease::InBack).Real().Then([&popup = object] { popup.Hide(); });
    SoundManager::SoundButtonClosed();
}

/*
 * Brings guests and late buttons in with the panel and fades them out with it. Old tweens are
 * stopped before alpha is reset, or a closing fade could go on over it.
 */
#include "level/LevelPopup.h"

#include "engine/time/Tween.h"
#include "ui/effects/Motions.h"
#include "ui/popups/PopupMotion.h"

void LevelPopup::OnCreate() {
    Popup::OnCreate();
    // Taken before the first rise moves anyone; places_[i] belongs to guests[i], so the list must
    // not change afterwards.
    for (const Ref<Object>& guest : guests) places_.push_back(guest->position);
}

void LevelPopup::OnEnable() {
    // The popup may open again while it still shrinks.
    Tween::Stop(*panelObject);
    panelObject->alpha = 1;
    Popup::OnEnable();
    for (std::size_t i = 0; i < guests.size(); ++i) {
        Object& guest = *guests[i];
        Tween::Stop(guest);
        guest.alpha = 1;
        RiseTo(guest, places_[i]);
    }
    BringLate(PopupMotion::timeStart);
}

void LevelPopup::BringLate(float wait) {
    for (const Ref<Object>& one : late) {
        Tween::Stop(*one);
        one->alpha = 1;
        PopupMotion::OpenPanelAfter(*one, wait);
        wait += 0.1f;
    }
}

void LevelPopup::WhenClosing() {
    for (const auto* all : {&guests, &late})
        for (const Ref<Object>& one : *all) Tween::FadeAll(*one, 0, PopupMotion::timeClose).Real();
}

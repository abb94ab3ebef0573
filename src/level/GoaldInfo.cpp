/*
 * Opens and closes explanations on a tap; the shared speaking_ remembers the last sign that spoke,
 * so Say can silence it first.
 */
#include "level/GoaldInfo.h"

#include "core/sound/SoundManager.h"
#include "engine/time/Tween.h"

void GoaldInfo::OnPress(const Touch&) {
    SoundManager::SoundButtonClick();
    if (InfoCurrent->IsShown()) PutAway();
    else Say();
}

void GoaldInfo::Say() {
    constexpr float kReading = 3;
    if (speaking_) speaking_->PutAway();
    speaking_ = *this;
    InfoCurrent->Show();
    // A timer from an earlier opening would otherwise close this one before its 3 seconds are
    // over.
    Cancel(&GoaldInfo::PutAway);
    After(kReading, &GoaldInfo::PutAway, Clock::Real);
}

void animationInforGoal::OnEnable() {
    object.scale = {0.6f, 0.6f};
    Tween::Scales(
        object,
        {{{1.1f, 1.1f}, 0.2f, Ease::OutBack}, {{0.9f, 0.9f}, 0.2f, Ease::OutBack}, {{1, 1}, 0.2f, Ease::OutBack}},
        Clock::Real);
}

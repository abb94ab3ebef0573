// How every booster's button answers a finger, also in a pause.
#pragma once

#include "engine/time/Tween.h"

inline void ScaleButton(Object& button) {
    if (Tween::IsRunning(button, Tween::Size)) return;
    Tween::Scales(
        button,
        {{{1.06f, 0.94f}, 0.1f, Ease::InBack}, {{0.96f, 1.05f}, 0.15f, Ease::OutBack}, {{1, 1}, 0.2f, Ease::OutBack}},
        Clock::Real);
}

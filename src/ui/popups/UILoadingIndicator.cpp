/*
 * Fills the ring by real time, one round in two seconds, until the patience is used up.
 */
#include "ui/popups/UILoadingIndicator.h"

#include <cmath>

#include "engine/stage/Graphic.h"
#include "engine/time/Time.h"

void UILoadingIndicator::Init(int orderInLayer, std::function<void()> whenOver) {
    object.drawOrder = orderInLayer;
    callBack = std::move(whenOver);
}

void UILoadingIndicator::OnFrame() {
    constexpr float kRound = 2;
    timeCount_ += Time::realDelta;
    if (Graphic* ring = imgSpin ? imgSpin->Picture() : nullptr) ring->fill = std::fmod(timeCount_, kRound) / kRound;
    if (timeCount_ < patience) return;
    if (callBack) callBack();
    // The callback may destroy this sign, as the one from UIManager does.
    if (IsAlive()) object.Hide();
}

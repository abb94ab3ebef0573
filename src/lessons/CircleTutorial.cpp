#include "lessons/CircleTutorial.h"

#include "core/sound/SoundManager.h"
#include "engine/time/Time.h"

namespace {
constexpr float kRound = 0.5f;  // seconds
}

void CircleTutorial::OnEnable() {
    ImageCircle = object.Get<Image>();
    countTime = 0;
    if (ImageCircle) ImageCircle->fill = 0;
    SoundManager::Sound_CircleTutorial();
    if (hand) After(kRound, &CircleTutorial::ShowHandAnimation);
}

void CircleTutorial::OnFrame() {
    if (countTime > kRound) return;
    countTime += Time::delta;
    if (ImageCircle) ImageCircle->fill = std::min(countTime / kRound, 1.0f);
}

void CircleTutorial::ShowHandAnimation() {
    if (hand) hand->Show();
}

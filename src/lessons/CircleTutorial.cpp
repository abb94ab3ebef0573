#include "lessons/CircleTutorial.h"

#include "core/sound/SoundManager.h"
#include "engine/time/Time.h"

namespace {
constexpr float kRound = 0.5f;  // seconds
}

void CircleTutorial::OnEnable() {
    ImageCircle = object.Get<Image>();
    countTime = 0;
    Draw(0);
    SoundManager::Sound_CircleTutorial();
    if (hand) After(kRound, &CircleTutorial::ShowHandAnimation);
}

void CircleTutorial::OnFrame() {
    if (countTime > kRound) return;
    countTime += Time::delta;
    Draw(std::min(countTime / kRound, 1.0f));
}

// A circle is drawn around the thing, as with a pen. Around a line of words the pen would cross the letters, so such a
// frame fades in.
void CircleTutorial::Draw(float part) {
    if (!ImageCircle) return;
    if (ImageCircle->fillFrom == Image::FillFrom::Clock) ImageCircle->fill = part;
    else object.alpha = part;
}

void CircleTutorial::ShowHandAnimation() {
    if (hand) hand->Show();
}

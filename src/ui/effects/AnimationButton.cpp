/*
 * Plays the wobble of a press and the bounce of a release. Either motion first stops the one in
 * progress, then runs its steps in real time and ends in WhenPressed or WhenReleased, where
 * AnimationButtonScale starts its endless breathing. isTap links the touches, so that sliding off
 * and back on replays the motions while the button is held.
 */
#include "ui/effects/AnimationButton.h"

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

namespace {
using Steps = std::vector<Tween::Step>;

// The press ends at 0.75 of the resting size and the release at 1, where the breathing that
// follows takes over.
const Steps kPress{{{0.75f, 0.75f}, 0.1f},  {{0.8f, 0.8f}, 0.1f},    {{0.75f, 0.75f}, 0.1f}, {{0.78f, 0.78f}, 0.08f},
                   {{0.75f, 0.75f}, 0.08f}, {{0.77f, 0.77f}, 0.06f}, {{0.75f, 0.75f}, 0.06f}};
const Steps kRelease{{{1.1f, 1.1f}, 0.1f},    {{0.95f, 0.95f}, 0.1f},  {{1.05f, 1.05f}, 0.09f}, {{0.97f, 0.97f}, 0.08f},
                     {{1.03f, 1.03f}, 0.08f}, {{0.98f, 0.98f}, 0.06f}, {{1, 1}, 0.05f}};
const Steps kBreathe{{{0.98f, 1.03f}, 0.6f}, {{1.02f, 0.98f}, 0.6f}};
const Steps kBreatheHeld{{{0.74f, 0.77f}, 0.6f}, {{0.77f, 0.74f}, 0.6f}};

Steps Times(float size, Steps steps) {
    // The steps are parts of the resting size: a button that rests at 0.8 is squashed to 0.8 *
    // 0.75 = 0.6.
    for (Tween::Step& step : steps) step.scale = step.scale * size;
    return steps;
}
}  // namespace

void AnimationButton::RestAt(float size) {
    size_ = size;
    object.scale = {size, size};
}

void AnimationButton::OnPress(const Touch&) {
    if (IsDeaf()) return;
    isTap = true;
    Squash();
}

void AnimationButton::OnEnter(const Touch&) {
    if (!IsDeaf() && isTap) Squash();
}

void AnimationButton::OnRelease(const Touch&) {
    if (IsDeaf()) return;
    isTap = false;
    Bounce();
}

void AnimationButton::OnExit(const Touch&) {
    // isTap stays set here, so a finger that comes back squashes the button again. After a release
    // it is false, and leaving causes no second bounce.
    if (!IsDeaf() && isTap) Bounce();
}

void AnimationButton::Squash() {
    RestAt(size_);  // the motion begins at the button's full size, and nothing else moves the button meanwhile
    Tween::Stop(object, Tween::kPlace);
    Tween::Scales(object, Times(size_, kPress), Clock::Real, [this] { WhenPressed(); });
}

void AnimationButton::Bounce() {
    Tween::Stop(object, Tween::kPlace);
    Tween::Scales(object, Times(size_, kRelease), Clock::Real, [this] { WhenReleased(); });
}

void AnimationButtonScale::OnEnable() {
    Tween::Stop(object, Tween::kPlace);  // two breaths at once would fight
    WhenReleased();
}
void AnimationButtonScale::WhenPressed() { Tween::ScalesForever(object, kBreatheHeld, Clock::Game); }
void AnimationButtonScale::WhenReleased() { Tween::ScalesForever(object, kBreathe, Clock::Game); }

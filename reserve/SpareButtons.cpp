/*
 * Moves a button through chains of scale steps. AnimationTest pops in after it is enabled and then
 * breathes until a touch breaks in. A press shrinks it, and a click, or leaving it while pressed,
 * makes it bounce and breathe again. The flag isTap tells whether a press is under way, and
 * entering or leaving without one changes nothing.
 */
#include "reserve/SpareButtons.h"

#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "engine/store/Log.h"
#include "engine/time/Tween.h"

namespace {
using Steps = std::vector<Tween::Step>;

// Works on its own copy of the steps and overwrites the ease of each one.
Steps Linear(Steps steps) {
    for (Tween::Step& step : steps) step.ease = Ease::Linear;
    return steps;
}
const Steps kPopIn = Linear({{{1.05f, 0.8f}, 0.15f}, {{0.9f, 1.05f}, 0.07f}, {{1.05f, 0.9f}, 0.07f}, {{1, 1}, 0.07f}});
const Steps kBounce =
    Linear({{{1, 1}, 0.1f}, {{0.98f, 0.98f}, 0.05f}, {{1, 1}, 0.05f}, {{0.98f, 0.98f}, 0.05f}, {{1, 1}, 0.05f}});

void Breathe(Object& object) {
    Tween::ScalesForever(object, Linear({{{0.98f, 1.03f}, 0.6f}, {{1.02f, 0.98f}, 0.6f}}), Clock::Game);
}

// A button's motion begins at its full size, and with nothing else that still moves it.
void BeginAnew(Object& object) {
    object.scale = {1, 1};
    Tween::Stop(object, Tween::kPlace);
}
}  // namespace

bool AnimationButton1::IsDeaf() const { return GameSetting.isTutorial(); }

void AnimationTest::OnEnable() {
    // At scale zero nothing is seen until the pop-in starts 0.4 seconds later. The pop-in itself
    // takes 0.36 seconds.
    object.scale = {};
    Cancel(&AnimationTest::AnimationRun);
    After(0.4f, &AnimationTest::AnimationRun);
}

void AnimationTest::AnimationRun() {
    Tween::Scales(object, kPopIn, Clock::Game, [this] { Breathe(object); });
}

void AnimationTest::OnPress(const Touch&) {
    Log::Error("OnPointerDown");
    isTap = true;
    BeginAnew(object);
    Tween::Scales(object, Linear({{{0.85f, 0.85f}, 0.1f}, {{0.88f, 0.88f}, 0.05f}}), Clock::Game);
}

void AnimationTest::OnEnter(const Touch&) {
    if (!isTap) return;
    Log::Error("OnPointerEnter");
    BeginAnew(object);
    Tween::Scales(object, Linear({{{0.8f, 0.8f}, 0.1f}, {{0.9f, 0.9f}, 0.05f}, {{0.88f, 0.88f}, 0.05f}}), Clock::Game);
}

void AnimationTest::OnExit(const Touch&) {
    if (isTap) Bounce();
}

void AnimationTest::OnRelease(const Touch&) {
    Log::Error("OnPointerUp");
    isTap = false;
}

void AnimationTest::OnClick(const Touch&) {
    Log::Error("OnPointerClick");
    Bounce();
}

void AnimationTest::Bounce() {
    // Unlike BeginAnew, this leaves the scale as it is, so a button pressed down to 0.88 grows
    // back to 1 from there without a jump.
    Tween::Stop(object, Tween::kPlace);
    Tween::Scales(object, kBounce, Clock::Game, [this] { Breathe(object); });
}

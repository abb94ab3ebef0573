/*
 * Moves a text from top to bottom with a tween, hides it for half a second and starts over. A
 * press stops the tween, and a release runs it on from where the finger left the text.
 */
#include "reserve/ScrollFx.h"

#include "engine/stage/Object.h"

void ScrollFx::OnEnable() {
    if (!scroll) return;
    scroll->SetPosition({0, 1});
    TimeCurrent = TimeTotal;
    Run();
}

void ScrollFx::Run() {
    tween_.Stop();
    // The scroll position is 1 at the top and 0 at the bottom; the tween counts the other way.
    const float from = 1 - scroll->Position().y;
    tween_ = Tween::Value(*this, from, 1, TimeCurrent,
                          [this](float value) {
                              if (scroll) scroll->SetPosition({0, 1 - value});
                          })
                 .As(Ease::Linear)
                 .Then([this] {
                     if (txtContent) txtContent->Hide();
                     After(0.5f, &ScrollFx::BeginAgain, Clock::Real);
                 });
}

void ScrollFx::BeginAgain() {
    if (txtContent) txtContent->Show();
    OnEnable();
}

void ScrollFx::OnPress(const Touch&) { tween_.Stop(); }

void ScrollFx::OnRelease(const Touch&) {
    if (!scroll) return;
    scroll->Stop();
    // Keeps the speed the same: released at y = 0.25 with a TimeTotal of 60, the last quarter
    // takes 15 seconds.
    TimeCurrent = TimeTotal * scroll->Position().y;
    Run();
}

void ScrollFx::OnDestroy() { tween_.Stop(); }

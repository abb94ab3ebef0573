#include "ui/popups/Earplug.h"

#include "engine/picture/Window.h"
#include "engine/stage/Graphic.h"
#include "engine/touch/AskedFor.h"

float Earplug::FirstMoment() { return AskedFor::IsThis() ? 0 : kUnexpected; }

Earplug& Earplug::PutIn(Object& window) {
    constexpr float kEverywhere = 10000;
    Object& plug = window.AddChild();
    plug.rect = Rect::Around({}, {kEverywhere, kEverywhere});
    plug.Add<Area>();
    return plug.Add<Earplug>();
}

void Earplug::TakeOutAfter(float seconds) {
    if (seconds <= 0) return TakeOut();
    isTimed_ = true;
    const float pause = seconds < kUnexpected ? 0.45f : 0.6f;  // some tap at a pan without haste, and on and on
    calm_.Await(seconds, 4, pause);
}

void Earplug::OnFrame() {
    if (isTimed_ && calm_.HasCome() && !Window::IsAway()) TakeOut();
}

void Earplug::OnAway(bool away) {
    if (isTimed_ && !away) calm_.Await(kUnexpected);
}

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
    calm_.Await(seconds);
}

void Earplug::OnFrame() {
    if (isTimed_ && calm_.HasCome() && !Window::IsAway()) TakeOut();
}

void Earplug::OnAway(bool away) {
    if (isTimed_ && !away) calm_.Await(kUnexpected);
}

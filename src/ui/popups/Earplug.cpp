#include "ui/popups/Earplug.h"

#include <algorithm>

#include "engine/stage/Graphic.h"
#include "engine/time/Time.h"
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
    soonest_ = Time::real + seconds;
    latest_ = std::max(soonest_, Time::real + kLongest);
    After(seconds, &Earplug::TakeOut, Clock::Real);
}

void Earplug::OnPress(const Touch&) {
    constexpr float kCalm = 0.35f;  // seconds without a tap
    if (!IsWaiting(&Earplug::TakeOut)) return;
    Cancel(&Earplug::TakeOut);
    const double calm = std::clamp(Time::real + kCalm, soonest_, latest_);
    After(static_cast<float>(calm - Time::real), &Earplug::TakeOut, Clock::Real);
}

void Earplug::OnAway(bool away) {
    if (soonest_ <= 0) return;
    Cancel(&Earplug::TakeOut);
    if (!away) TakeOutAfter(kUnexpected);
}

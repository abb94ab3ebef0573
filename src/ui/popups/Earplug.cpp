/*
 * Lays a tap-catching area over a window and removes it once a timed wait is over. Without a timed
 * wait it stays until TakeOut is called.
 */
#include "ui/popups/Earplug.h"

#include "engine/picture/Window.h"
#include "engine/stage/Graphic.h"
#include "engine/touch/AskedFor.h"

Earplug& Earplug::PutIn(Object& window) {
    constexpr float kEverywhere = 10000;
    Object& plug = window.AddChild();
    plug.rect = Rect::Around({}, {kEverywhere, kEverywhere});
    plug.Add<Area>();
    return plug.Add<Earplug>();
}

void Earplug::TakeOutAfter(const Calm::Wait& wait) {
    isTimed_ = true;
    calm_.Await(wait);
}

void Earplug::TakeOutOnceOpen(const Calm::Wait& wait) {
    // For a window that opens by itself, kWindow's 0.5 and 0.4 seconds become 0.8 and 0.6, while
    // atMost stays 4.
    const bool isLongEnough = AskedFor::IsThis() || wait.atLeast > Calm::kMoney.atLeast;
    TakeOutAfter(isLongEnough ? wait : Calm::Wait{Calm::kMoney.atLeast, Calm::kMoney.pause, wait.atMost});
}

void Earplug::OnFrame() {
    if (isTimed_ && calm_.HasCome() && !Window::IsAway()) TakeOut();
}

void Earplug::OnAway(bool away) {
    // The wait starts anew on return, however much of it had passed.
    if (isTimed_ && !away) calm_.Await(Calm::kMoney);
}

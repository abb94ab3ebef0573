/*
 * Starts tweens on objects and returns without waiting for them. They run on real time, so that a
 * paused game doesn't hold them up. Where a motion needs a starting pose, it is set before the
 * tween begins.
 */
#include "ui/effects/Motions.h"

#include <cmath>

#include "core/sound/SoundManager.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

void KeepTurning(Object& thing, float seconds) { Tween::Turn(thing, -360, seconds).As(Ease::Linear).Forever().Real(); }

void Enliven(Object& screen) {
    if (Figure* figure = screen.Get<Figure>()) figure->clock = Clock::Real;
    if (screen.name == "Rays") KeepTurning(screen);
    for (const auto& child : screen.Everything()) Enliven(*child);
}

void Sway(Object& thing, Vec2 way, float seconds) {
    Tween::MoveBy(thing, way, seconds).As(Ease::InOutSine).Forever(true).Real();
}

void PopIn(Object& thing, float seconds) {
    thing.Show();
    // Starts from nothing. With seconds = 0.5 the whole motion lasts 0.5 + 0.2 + 0.25 = 0.95
    // seconds.
    thing.scale = {};
    Tween::Scales(thing, {{{1.2f, 1.2f}, seconds}, {{0.9f, 0.9f}, 0.2f}, {{1, 1}, 0.25f}}, Clock::Real);
}

void PopUp(Object& bubble) {
    bubble.Show();
    bubble.scale = {0.5f, 0.5f};
    Tween::Scale(bubble, 1, 0.25f).As(Ease::OutBack).Real();
}

void RiseTo(Object& guest, Vec2 place) {
    constexpr float kBelow = 480;  // out of sight
    // The tween below moves only y, so x has to be right from here on.
    guest.position = place - Vec2{0, kBelow};
    Tween::MoveY(guest, place.y, 0.45f).As(Ease::OutBack).Delay(0.15f).Real();
}

void Bump(Object& thing) { Tween::Scales(thing, {{{1.2f, 1.2f}, 0.12f}, {{1, 1}, 0.3f, Ease::OutBack}}, Clock::Real); }

void Refuse(Object& thing) {
    constexpr double kOneKnock = 0.3;  // seconds: a player who taps fast hears one knock, and no drum
    // One knock in the past, so that a tap at time 0 is already heard.
    static double lastKnock = -kOneKnock;
    Tween::ShakeTurn(thing, 7, 3, 0.3f).Real();
    // The shake is started before this check, so a silent tap still shows. After a knock at 1.0, a
    // tap at 1.2 is silent and doesn't prolong the wait; one at 1.4 knocks again.
    if (std::abs(Time::real - lastKnock) < kOneKnock) return;
    lastKnock = Time::real;
    SoundManager::Play("refused");
}

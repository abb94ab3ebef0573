#include "scenes/Festive.h"

#include "engine/picture/Particles.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

Particles& Scatter(Object& place, const Effect& effect) {
    auto& particles = place.AddChild().Add<Particles>(effect);
    particles.clock = Clock::Real;
    particles.catchesTouch = false;
    return particles;
}

void KeepTurning(Object& thing, float seconds) { Tween::Turn(thing, -360, seconds).As(Ease::Linear).Forever().Real(); }

/*
 * Turns an object endlessly, at an even pace and in real time.
 */
#include "scenes/Festive.h"

#include "engine/picture/Particles.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

void KeepTurning(Object& thing, float seconds) { Tween::Turn(thing, -360, seconds).As(Ease::Linear).Forever().Real(); }

/*
 * Keeps a single instance across scenes; a second one destroys itself.
 */
#include "core/Immortal.h"

#include <cmath>

#include "engine/Sounds.h"
#include "engine/Stage.h"

void Immortal::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    Stage::Keep(object);
}

// Turns decibels into a factor: 0 gives 1, -20 gives 0.1.
void Immortal::Set(float decibels) { Sounds::SetVolume(std::pow(10.0f, decibels / 20)); }

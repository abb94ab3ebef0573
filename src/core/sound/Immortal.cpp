#include "core/sound/Immortal.h"

#include <cmath>

#include "engine/sound/Sounds.h"
#include "engine/stage/Stage.h"

void Immortal::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    Stage::Keep(object);
}

void Immortal::Set(float decibels) { Sounds::SetVolume(std::pow(10.0f, decibels / 20)); }

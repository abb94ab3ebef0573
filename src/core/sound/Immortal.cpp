/*
 * Counts the mutes in force and keeps the general volume at 0 while any is held, else at 1.
 */
#include "core/sound/Immortal.h"

#include "engine/sound/Sounds.h"
#include "engine/stage/Stage.h"

void Immortal::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    Stage::Keep(object);
}

void Immortal::Count(int change) {
    silences_ += change;
    Sounds::SetVolume(silences_ > 0 ? 0 : 1);
}

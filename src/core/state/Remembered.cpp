/*
 * Resets PlayersGame and the lesson flags, then walks the chain from the last Remembered value to
 * the first.
 */
#include "core/state/Remembered.h"

#include "core/state/LessonFlag.h"
#include "core/state/Pen.h"

void PlayersMemory::Forget() {
    PenCase<PlayersGame>::pen = {};
    LessonFlag::LowerAll();
    for (PlayersMemory* one = last_; one; one = one->before_) one->Renew();
}

/*
 * Counts the enabled Pauses, and holds the time scale at 0 while one that stops Time is among
 * them.
 */
#include "core/state/Pause.h"

#include "engine/time/Time.h"

void Pause::Count(int change) const {
    holders_ += change;
    if (stops_ == Time) holdersOfTime_ += change;
    ::Time::scale = holdersOfTime_ > 0 ? 0 : 1;
}

#include "level/LevelState.h"

#include "core/state/Pause.h"
#include "level/ShiftNews.h"

bool LevelState::IsInPlay() { return now_ == Playing && !Pause::IsOn(); }

bool LevelState::Turn(State next) {
    if (IsDecided() || next == now_) return false;
    now_ = next;
    if (next == Playing) ShiftNews::GoesOn();
    else ShiftNews::Ending();
    return true;
}

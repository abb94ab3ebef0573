/*
 * Lets the evening change state only while it is undecided, and stores the new state before the
 * listeners are told of it.
 */
#include "level/LevelState.h"

#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "level/LevelNews.h"
#include "level/Tonight.h"

bool LevelState::IsInPlay() { return GameSetting.IsRunning() && !Pause::IsOn(); }

bool LevelState::Turn(State next) {
    if (GameSetting.IsDecided() || next == GameSetting.state) return false;
    Tonight::Run.state = next;
    if (next == Playing) LevelNews::GoesOn();
    else LevelNews::Ending();
    return true;
}

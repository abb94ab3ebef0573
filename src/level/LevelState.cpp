#include "level/LevelState.h"

#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "level/ShiftNews.h"

bool LevelState::IsInPlay() { return GameSetting.hasGuests && Now() == Playing && !Pause::IsOn(); }

bool LevelState::Turn(State next) {
    if (IsDecided() || next == Now()) return false;
    GameSettingRecord::now_.state = next;
    if (IsDecided()) GameSettingRecord::now_.decidedIn = GameSetting.Num_Levels;
    if (next == Playing) ShiftNews::GoesOn();
    else ShiftNews::Ending();
    return true;
}

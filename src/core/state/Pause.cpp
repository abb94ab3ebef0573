#include "core/state/Pause.h"

#include "core/state/GameSetting.h"
#include "engine/time/Time.h"

namespace {
int holders = 0;
int holdersOfTime = 0;
}  // namespace

void Pause::Count(int change) const {
    holders += change;
    if (stops_ == Time) holdersOfTime += change;
    ::Time::scale = holdersOfTime > 0 ? 0 : 1;
    // A level that is over stays so.
    if (GameSetting._gameState != LevelRun::isGameover)
        GameSetting._gameState = holders > 0 ? LevelRun::isPause : LevelRun::isPlaying;
}

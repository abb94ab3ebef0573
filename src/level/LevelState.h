// How the level stands: the one answer to "is it over?", which the map still reads to know how the last one went. A
// pause (core/state/Pause.h) is another matter.
#pragma once

#include "core/state/GameSetting.h"

struct LevelState {
    using State = LevelRun::State;
    static constexpr State Playing = State::Playing, Offered = State::Offered, Won = State::Won, Lost = State::Lost;

    static State Now() { return GameSetting.state; }
    static bool IsDecided() { return Now() == Won || Now() == Lost; }
    static bool IsInPlay();  // the level runs, and no pause holds it

    // Changes it and says so. false: it stood so already, or is decided and stays so.
    static bool Turn(State next);
};

// Turns the evening from one state to the next, such as from Playing to Won. A pause (core/state/Pause.h) is another
// matter.
#pragma once

#include "core/state/GameSetting.h"

struct LevelState {
    using State = LevelRun::State;
    static constexpr State Playing = State::Playing, Offered = State::Offered, Won = State::Won, Lost = State::Lost;

    static bool IsInPlay();  // the level runs, and no pause holds it

    // Turns the evening to this state, and announces it. False: the state is the same as before, or the evening is
    // decided and stays so.
    static bool Turn(State next);
};

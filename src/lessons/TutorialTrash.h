// Explains the bin when a dish is thrown away for the first time, or the player taps the bin: how it is done, and that
// some levels forbid it.
#pragma once

#include "lessons/Hint.h"

class TutorialTrash final : public Hint<TutorialTrash> {
public:
    static constexpr std::string_view kKey = "TutorialTrash";

    TutorialTrash();

    void LetThrowAway(Object& dish);
    bool Excuses(LevelRun::TypeError what) const override { return what == LevelRun::NoTrash; }
};

// Explains the first food that burns: it belongs in the bin. The hint ends when it is there.
#pragma once

#include "lessons/Hint.h"

class TutorialBurn final : public Hint<TutorialBurn> {
public:
    static constexpr std::string_view kKey = "TutorialBurn";

    TutorialBurn();

    // Throwing burnt food away breaks no rule while the cook asks for it.
    bool Excuses(LevelRun::TypeError what) const override {
        return what == LevelRun::NoBurn || what == LevelRun::NoTrash;
    }
};

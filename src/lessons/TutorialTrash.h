// The first time that a dish is thrown away: how it is done, and that some levels forbid it.
#pragma once

#include "lessons/Hint.h"

class TutorialTrash final : public Hint<TutorialTrash> {
public:
    static constexpr const char* kKey = "TutorialTrash";
    static inline int CurrentStep = 0;

    void SetStep(int step);
    void FinishTutorial();
    bool Excuses(LevelRun::TypeError what) const override { return what == LevelRun::NoTrash; }

    void OnStart() override;
};

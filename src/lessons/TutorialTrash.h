// The first time that a dish is thrown away, or that the player taps the bin: how it is done, and that some levels
// forbid it.
#pragma once

#include "core/state/Remembered.h"
#include "lessons/Hint.h"

class TutorialTrash final : public Hint<TutorialTrash> {
public:
    static constexpr std::string_view kKey = "TutorialTrash";
    static inline Remembered<int> CurrentStep;

    void LetThrowAway(Object& dish);
    void SetStep(int step);
    void FinishTutorial();
    bool Excuses(LevelRun::TypeError what) const override { return what == LevelRun::NoTrash; }

    void OnCreate() override;
    void OnStart() override { SetStep(CurrentStep); }

private:
    Ref<Object> dish_;  // to try it out on; none: one has just been thrown away
};

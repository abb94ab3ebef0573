// The first evenings in the burger restaurant: the very first burger, patience, the combo, goals, the clock, and what
// is new on the menu.
#pragma once

#include "engine/time/Task.h"
#include "lessons/StepTutorial.h"

class TutorialController final : public StepTutorial<TutorialController> {
public:
    void SetStep(int step);
    void FinishTutorialDay1() { FinishTutorial("TutorialDay1"); }

    void OnEnable() override;
    void OnDisable() override;

private:
    void Begin();
    Task Welcome();

    bool hasBegun_ = false;
};

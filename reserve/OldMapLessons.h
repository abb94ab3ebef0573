// Lessons about things that the map no longer has: bonus levels and unlock cards. No scene places them.
#pragma once

#include <array>

#include "core/state/LessonFlag.h"
#include "engine/stage/Object.h"

class TutorialBonus final : public Component {
public:
    static inline Ref<TutorialBonus> intance;
    static inline LessonFlag isTutorial;
    static inline int currentStep = 0;

    std::array<Ref<Object>, 4> Tutorial;
    Ref<Object> lvBonus;    // in the light during the second step of the lesson about bonus levels
    Ref<Object> handBonus;  // points at lvBonus during that lesson's second step

    void SetStep(int step);
    void FinishTutorialBonus();

    void OnStart() override;
    void OnFrame() override;  // nothing else has the stage meanwhile
};

// Remembers a booster's lesson. What the cook said last stays in sight.
void FinishTutorialBoost(std::string_view style);

class TutorialUnlockLevel final : public Component {
public:
    void ClickButton();
};

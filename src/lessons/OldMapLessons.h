// Lessons about things that the map no longer has: bonus levels and unlock cards. No scene places them.
#pragma once

#include <array>

#include "core/state/MapReturn.h"
#include "core/wallet/GameConstan.h"
#include "lessons/TutorialMap.h"
#include "map/LoadData.h"
#include "map/OldMap.h"

class TutorialBonus final : public Lesson<TutorialBonus> {
public:
    static inline Ref<TutorialBonus> intance;
    // Another name for the inherited flag: a write through either is seen through both.
    static inline LessonFlag& isTutorialBonus = isTutorial;
    static inline int currentStep = 0;

    std::array<Ref<Object>, 4> Tutorial;
    Ref<Object> lvBonus, handBonus;  // in the light during the second step

    void SetStep(int step) {
        currentStep = step;
        isTutorialBonus = true;
        // The step and the flag are already set here, even for a number outside 0 to 3; the panels
        // then stay as they were.
        if (step < 0 || step >= std::ssize(Tutorial)) return;
        for (int number = 0; const Ref<Object>& panel : Tutorial) panel->Show(number++ == step);
        if (step != 1 && step != 2) return;
        // Step 1 lifts the bonus level to 6 and shows the hand; step 2 puts it back to 1 and hides
        // the hand.
        lvBonus->drawOrder = step == 1 ? 6 : 1;
        handBonus->Show(step == 1);
    }
    void FinishTutorialBonus() {
        Remember("keyTutorialBonus");
        isTutorialBonus = false;
        object.Hide();
    }

    void OnStart() override {
        intance = *this;
        MapReturn::fromUgrade = false;
    }
    void OnFrame() override {
        // Repeated on each frame, so a map lesson that appears later is told to leave too.
        if (TutorialMap::instance) TutorialMap::instance->Leave();
    }
};

class TutorialUnlockLevel final : public Lesson<TutorialUnlockLevel> {
public:
    void ClickButton() {
        constexpr int kFirstCard = 6;
        // From 6 on, nothing is unlocked or remembered, and the click just hides the object.
        if (GameConstan::GetLevelUnlock() < kFirstCard) {
            UnlockLevel::ClickUnlock();
            LoadData::instance->LoadShowLevel();
            Remember("TutorialCard");
        }
        object.Hide();
    }
};

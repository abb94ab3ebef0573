// The lessons of the map.
#pragma once

#include "ui/tutorials/StepTutorial.h"

class TutorialMap final : public Component {
public:
    static inline Ref<TutorialMap> instance;
    static inline bool isTutorialMap = false;
    static inline int currentStep = 0;

    bool SetStep(int) { return false; }  // false: there is no such lesson
    void FinishTutorial(std::string_view) {}
    void LevelWasTapped() {}  // steps 1 and 2 end with it
};

// How a booster helps in the middle of an evening. Nobody begins this lesson before there are boosters to tap; the
// kitchen asks already whether it runs.
#pragma once

#include "lessons/StepTutorial.h"

class TutorialBoostGamePlay final : public StepTutorial<TutorialBoostGamePlay> {
public:
    static inline int countCus = 0;  // who has ordered in the lesson of the happy hour
};

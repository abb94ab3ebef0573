// The first donut, and what comes on the donut shop's menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRes3 final : public KitchenLesson<TutorialRes3> {
public:
    // Each step's number also stands in the key of its words.
    enum Step {
        FryDonut = 0,
        DonutFries = 1,
        DonutIsDone = 2,
        ServeDonut = 4,
        AboutSugar = 11,
        AboutJam = 12,
        AboutSwirls = 13,
        AboutChocolate = 14,
        AboutHoles = 15,
        AboutIcing = 16,
    };

    TutorialRes3();

    int OrderKind(int /*guests*/, int drawn) override { return IsFirstDay() ? 1 : drawn; }
};

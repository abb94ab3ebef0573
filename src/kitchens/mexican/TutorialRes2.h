// The cantina's lessons: the first burrito, and what comes on the menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRes2 final : public KitchenLesson<TutorialRes2> {
public:
    // Each step's number also stands in the key of its words.
    enum Step {
        TakeTortilla = 0,
        FrySteak = 1,
        FillTortilla = 2,
        ServeBurrito = 3,
        AboutTacos = 4,
        AboutRice = 5,
        AboutGuacamole = 6,
        AboutSalad = 7,
        AboutTomatoes = 9,
        AboutCheese = 10,
    };

    TutorialRes2();

    bool HoldsGuestsBack(int guests) const override { return guests == 1 || CurrentStep > FillTortilla; }
    int OrderKind(int /*guests*/, int drawn) override { return IsFirstDay() ? 1 : drawn; }
};

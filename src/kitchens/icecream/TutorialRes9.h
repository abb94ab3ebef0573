// The first waffle, and what comes on the parlour's menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRes9 final : public KitchenLesson<TutorialRes9> {
public:
    // Each step's number also stands in the key of its words.
    enum Step {
        BakeWaffle = 0,
        TakeOutWaffle = 1,
        AddScoop = 2,
        ServeWaffle = 3,
        WellDone = 4,
        AboutSauce = 5,
        AboutChocolate = 6,
        AboutCherries = 7,
        AboutSprinkles = 8,
        AboutCookies = 9,
    };

    TutorialRes9();

    bool MayBin(const Place&) const override { return true; }
    void OnServed(const Place&) override { SetStep(WellDone); }
};

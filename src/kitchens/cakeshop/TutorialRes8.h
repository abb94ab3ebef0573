// The first cake and the first cannoli, and what comes on the cake shop's menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRes8 final : public KitchenLesson<TutorialRes8> {
public:
    // Each step's number also stands in the key of its words.
    enum Step {
        BakeSponge = 8,
        TakeOutSponge = 1,
        IceCake = 2,
        ServeCake = 4,
        FryCanolli = 5,
        TakeOutCanolli = 12,
        AllLearnt = 13,
        AboutFlakes = 9,
        AboutBlueberries = 10,
        AboutPink = 6,
        AboutWhite = 7,
        AboutStrawberries = 11,
    };

    TutorialRes8();

    bool HoldsGuestsBack(int guests) const override { return guests == 1 || CurrentStep > ServeCake; }
    void OnServed(const Place&) override { SetStep(FryCanolli); }

private:
    void Enter(int step) override;
    bool NeedsGuest() const override { return false; }  // the first guest comes while the sponge bakes
};

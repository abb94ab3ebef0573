// The first sandwich, and what comes on the deli's menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRes7 final : public KitchenLesson<TutorialRes7> {
public:
    // Each step's number also stands in the key of its words.
    enum Step {
        ToastBread = 0,
        BreadToasts = 1,
        BreadIsDone = 2,
        AddHam = 3,
        AddSalad = 10,
        ServeSandwich = 4,
        AboutDonuts = 5,
        AboutCheese = 6,
        AboutTomatoes = 7,
        AboutSoup = 9,
    };

    TutorialRes7();

    bool HoldsGuestsBack(int guests) const override { return guests == 1 || CurrentStep > ServeSandwich; }
    bool KeepsGuests() const override { return true; }
    bool MayBin(const Place&) const override { return true; }
    int TaughtDish(char course, int slot, int drawn) override;
    void OnServed(const Place& from) override;
};

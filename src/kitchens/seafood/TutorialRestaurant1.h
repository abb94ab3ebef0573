// The first fish, and what comes on the grill's menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRestaurant1 final : public KitchenLesson<TutorialRestaurant1> {
public:
    // The numbers name their words, too.
    enum Step {
        GrillFish = 0,
        FishGrills = 2,
        FishIsDone = 27,
        ServeFish = 4,

        // For whoever strays from that way. The dark around the hand leaves no room for it so far.
        ServeSoda = 7,
        SodaIsServed = 8,
        GuestsGoOn = 9,
        FishIsBinned = 13,

        AboutLobsters = 20,
        AboutFishSauce = 21,
        AboutButter = 22,
        AboutSoup = 23,
        AboutLettuce = 24,
        AboutLemons = 25,
    };

    TutorialRestaurant1();

    bool KeepsGuests() const override { return true; }
    bool MayBin(const Place&) const override { return CurrentStep != ServeFish; }
    bool HoldsGuestsBack(int guests) const override {
        return guests == 1 || (guests == 2 && CurrentStep != GuestsGoOn);
    }
    int OrderKind(int guests, int drawn) override;
    void OnServed(const Place& from) override;
    void OnBinned(const Place& plate) override;
};

// The grill's lessons: the first fish, a soda while it grills, and what comes on the menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRestaurant1 final : public KitchenLesson<TutorialRestaurant1> {
public:
    // Each step's number also stands in the key of its words.
    enum Step {
        GrillFish = 0,
        FishGrills = 2,
        FishIsDone = 27,
        ServeFish = 4,

        ServeSoda = 7,
        SodaIsServed = 8,
        GuestsGoOn = 9,     // the fish grills on, too
        FishIsBinned = 13,  // while a guest waits for the fish, the cook has no other one to throw away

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
    bool HoldsGuestsBack(int guests) const override;
    int OrderKind(int guests, int drawn) override;
    void OnServed(const Place& from) override;
    void OnBinned(const Place& plate) override;

private:
    void Enter(int step) override;

    bool isSodaDue_ = false;  // the soda is served before the fish
    int shown_ = GrillFish;   // the step whose words the player sees
};

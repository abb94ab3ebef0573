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
};

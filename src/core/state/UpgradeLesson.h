// What the map, a lost level and the upgrades have to know of the lesson that explains upgrades.
#pragma once

#include "core/state/LessonFlag.h"
#include "core/storage/Stored.h"

struct UpgradeLesson {
    // Each step's number also stands in the key of its words.
    enum Step {
        TapPans = 0,
        BuyPan = 1,
        TapPlates = 2,
        TakePlate = 5,
        GoBack = 6,
        Comfort = 7,  // after a lost level
        TapLastPlate = 8,
        TakeLastPlate = 9,
        Consolation = 10,
    };

    static inline LessonFlag isTutorial;
    static inline int& currentStep = isTutorial.step;

    // The player has lost a level, and the cook will say something comforting in the shop of upgrades.
    static inline Stored<bool> hasTutorialLost{"TutorialLostIsDue", PreferenceKey::Travels};

    // The next plate is a present, and looks like one from the first glance.
    static bool GivesPlate() { return isTutorial && currentStep != GoBack && currentStep <= TakeLastPlate; }
};

// What the map, a lost level and the upgrades have to know of the lesson that explains upgrades.
#pragma once

#include "core/state/LessonFlag.h"

struct UpgradeLesson {
    static constexpr int kLevel = 5;  // it is told before this one

    enum Step { TapPans = 0, BuyPan = 1, TapPlates = 2, TakePlate = 5, GoBack = 6, Consolation = 7 };

    static inline LessonFlag isTutorial;
    static inline int currentStep = 0;
    static inline bool hasTutorialLost = false;  // the player comes from a lost level, and wants to try it again
};

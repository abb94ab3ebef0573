// All hints that may be up when a level ends.
#pragma once

#include "lessons/TutorialBurn.h"
#include "lessons/TutorialCustomer.h"
#include "lessons/TutorialTrash.h"

inline void TakeHintsAway() {
    TutorialBurn::TakeAway();
    TutorialCustomer::TakeAway();
    TutorialTrash::TakeAway();
}

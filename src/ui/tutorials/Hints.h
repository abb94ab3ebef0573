// All hints that may be up when a level ends.
#pragma once

#include "ui/tutorials/TutorialBurn.h"
#include "ui/tutorials/TutorialCustomer.h"
#include "ui/tutorials/TutorialTrash.h"

inline void TakeHintsAway() {
    TutorialBurn::TakeAway();
    TutorialCustomer::TakeAway();
    TutorialTrash::TakeAway();
}

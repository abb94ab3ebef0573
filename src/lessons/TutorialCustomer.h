// The first time that a guest leaves hungry.
#pragma once

#include "lessons/Hint.h"

class TutorialCustomer final : public Hint<TutorialCustomer> {
public:
    void FinishTutorial();

    void OnStart() override;
};

// The first time that a guest leaves hungry.
#pragma once

#include "ui/tutorials/Hint.h"

class TutorialCustomer final : public Hint<TutorialCustomer> {
public:
    void FinishTutorial();

    void OnStart() override;
};

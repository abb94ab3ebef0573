// Watches an evening for things that happen to the player for the first time, and has them explained.
#pragma once

#include "engine/time/Task.h"
#include "lessons/TutorialBurn.h"
#include "lessons/TutorialCustomer.h"
#include "lessons/TutorialTrash.h"

class Hints final : public Component {
public:
    void OnCreate() override;

private:
    Task CallTutorialCustomer(Ref<Object> guest);

    bool isFirstTip_ = false;
};

// Watches a shift for what happens to the player for the first time, and has it explained.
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

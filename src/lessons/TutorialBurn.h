// The first time that something burns: it belongs in the bin. The hint ends when it is there.
#pragma once

#include "engine/touch/Button.h"
#include "lessons/Hint.h"

class TutorialBurn final : public Hint<TutorialBurn> {
public:
    Ref<Button> hand;  // lies over the burnt food, and throws it away like a tap on the pan

    void OnStart() override;
};

// An offer that opens by itself: one hears that something is asked, and that it waits for an answer.
#pragma once

#include "engine/stage/Component.h"

class SteadySound;

class Question final : public Component {
public:
    void Ask();

    void OnCreate() override;

private:
    void Ring();

    Ref<SteadySound> waiting_;
};

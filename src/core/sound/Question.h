// An offer that opens by itself has a sound: it says that the game asks something, and later that it still waits.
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

// The sound of an offer that opens by itself. It first calls the player, and later reminds that the offer still waits.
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

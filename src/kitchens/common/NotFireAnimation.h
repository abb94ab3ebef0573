// The badge on a pan in which nothing can burn this evening.
#pragma once

#include "engine/stage/Component.h"
#include "engine/time/Task.h"

class NotFireAnimation final : public Component {
public:
    void OnStart() override;

private:
    Task StartAnimation();
};

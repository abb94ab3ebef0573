// The badge on a pan in which nothing can burn this evening.
#pragma once

#include "engine/Component.h"
#include "engine/Task.h"

class NotFireAnimation final : public Component {
public:
    void OnStart() override;

private:
    Task StartAnimation();
};

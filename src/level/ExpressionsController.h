// A little picture that pops up over a guest who has got everything, and floats away.
#pragma once

#include "engine/stage/Object.h"

class ExpressionsController final : public Component {
public:
    void OnStart() override;
};

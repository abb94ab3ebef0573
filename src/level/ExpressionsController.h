// What goes through a customer's head when everything has come: a little picture that pops up and floats away.
#pragma once

#include "engine/stage/Object.h"

class ExpressionsController final : public Component {
public:
    void OnStart() override;
};

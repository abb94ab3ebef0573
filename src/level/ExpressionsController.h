// What goes through a customer's head when everything has come: a little picture that pops up and floats away.
#pragma once

#include "engine/stage/Object.h"

class ExpressionsController final : public Component {
public:
    int expressions = 0;  // coins that it is worth; those of our guests are worth none

    void CaculatorCoins() const;
    void disableExpressions() { object["ExpressImage"].Hide(); }

    void OnStart() override;
};

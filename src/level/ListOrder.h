// A customer's place at the counter.
#pragma once

#include "engine/stage/Object.h"

class ListOrder final : public Component {
public:
    Ref<Object> Coins;      // the tip that is left there
    bool checkCus = false;  // a guest has the place, or is on the way to it

    void OnEnable() override { checkCus = false; }
};

// A customer's place at the counter.
#pragma once

#include "engine/stage/Object.h"

class ListOrder final : public Component {
public:
    const Ref<Object> Coins = object["Coins"];  // the tip that is left there
    bool checkCus = false;                      // nobody else may come here: only the Door says so

    void OnEnable() override { checkCus = false; }
};

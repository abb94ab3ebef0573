// A customer's place at the counter.
#pragma once

#include "engine/stage/Object.h"

class ListOrder final : public Component {
public:
    const Ref<Object> Coins = object["Coins"];  // the tip that is left there
    bool checkCus = false;                      // the Door keeps this place free, and leads nobody here
};

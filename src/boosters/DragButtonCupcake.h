// The lollipop: the guest who has waited longest gets the whole order.
#pragma once

#include "boosters/InPlayBoost.h"

class DragButtonCupcake final : public InPlayBoost {
public:
    static inline Ref<DragButtonCupcake> instance;

    Ref<Object> TutorialBoost = object["Rays"];  // shines behind the lollipop for the first angry guest

    DragButtonCupcake() : InPlayBoost(Booster::Lollipop) {}

private:
    bool Help() override;
};

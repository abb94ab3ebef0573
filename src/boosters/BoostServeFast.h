// Groceries (Picnic Basket): all guests at the counter get their whole orders.
#pragma once

#include "boosters/InPlayBoost.h"

class BoostServeFast final : public InPlayBoost {
public:
    static inline Ref<BoostServeFast> instance;

    BoostServeFast() : InPlayBoost(Booster::Groceries) {}

private:
    bool MayBeUsed() const override;
    bool Help() override;
};

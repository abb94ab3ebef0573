// One of the three memberships of the Chefs' Club, with a gift for every day that it runs.
#pragma once

#include <string>

#include "store/StoreProduct.h"

struct Membership {
    StoreProduct product;

    static bool Any(bool (Membership::*isSo)() const);

    void Begin() const;  // its first gift comes with it
    bool IsRunning() const;
    bool IsGiftDue() const;
    int SecondsToNextGift() const;
    bool TakeGift() const;  // notes today's as taken; false: none is due

private:
    std::string DayKey() const;
    int SecondsRun() const;
};

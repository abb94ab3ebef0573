// One of the three memberships of the Chefs' Club, with a gift for every day that it runs.
#pragma once

#include <string>

#include "store/StoreProduct.h"

struct Membership {
    StoreProduct product;

    static bool Any(bool (Membership::*isSo)() const);

    // Shortens waits that are longer than usual, as the clock was ahead when the membership began or its last gift was
    // taken.
    static void FollowClock();

    void Begin() const;  // the first gift comes at once
    bool IsRunning() const;
    bool IsGiftDue() const;
    int SecondsToNextGift() const;
    bool TakeGift() const;  // notes today's gift as taken; false: none is due

private:
    std::string DayKey() const;
    int SecondsRun() const;
    int Today() const;  // days since the membership began
};

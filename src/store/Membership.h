// One of the three memberships of the Chefs' Club, with a gift for every day that it runs.
#pragma once

#include <string>

#include "store/StoreProduct.h"

struct Membership {
    StoreProduct product;

    static bool Any(bool (Membership::*isSo)() const);

    // A clock that was ahead when it began, or when its last gift was taken, makes nobody wait longer for the next one.
    static void FollowClock();

    void Begin() const;  // its first gift comes with it
    bool IsRunning() const;
    bool IsGiftDue() const;
    int SecondsToNextGift() const;
    bool TakeGift() const;  // notes today's as taken; false: none is due

private:
    std::string DayKey() const;
    int SecondsRun() const;
    int Today() const;  // the first day is 0
};

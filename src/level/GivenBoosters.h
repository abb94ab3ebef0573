// The lesson that brings a booster gives the first one: the level takes none from the stock for it.
#pragma once

struct GivenBoosters {
    static inline bool notFire = false;
    static inline bool doubleCoin = false;
    static inline bool fastCooking = false;
};

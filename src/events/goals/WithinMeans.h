// How many things the purse is enough for, as it is now, in all restaurants that are open. The shops above answer.
#pragma once

struct WithinMeans {
    static inline int (*upgrades)() = [] { return 0; };
    static inline int (*decorations)() = [] { return 0; };
};

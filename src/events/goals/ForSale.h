// What everything costs that is sold for coins alone, in all restaurants that are open: nobody has to spend gems on a
// day's goal. The shops above answer.
#pragma once

#include <vector>

struct ForSale {
    static inline std::vector<int> (*upgrades)() = [] { return std::vector<int>(); };
    static inline std::vector<int> (*decorations)() = [] { return std::vector<int>(); };
};

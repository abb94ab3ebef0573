// What everything costs that is sold for coins alone, in all restaurants that are open: no daily goal may take gems.
// The shops above answer.
#pragma once

#include <vector>

struct ForSale {
    static inline std::vector<int> (*upgrades)() = [] { return std::vector<int>(); };
    static inline std::vector<int> (*decorations)() = [] { return std::vector<int>(); };
};

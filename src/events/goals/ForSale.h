// What everything costs that is sold for coins alone, in all restaurants that are open: no daily goal may take gems.
// The shops lie in higher rooms, and put their answers here.
#pragma once

#include <vector>

struct ForSale {
    static inline std::vector<int> (*upgrades)() = [] { return std::vector<int>(); };
    static inline std::vector<int> (*decorations)() = [] { return std::vector<int>(); };
};

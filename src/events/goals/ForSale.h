// The prices of all that is sold for coins alone, in the restaurants that are open: no daily goal may make a player
// spend gems. The shops lie in higher rooms, so they put their answers here.
#pragma once

#include <vector>

struct ForSale {
    static inline std::vector<int> (*upgrades)() = [] { return std::vector<int>(); };
    static inline std::vector<int> (*decorations)() = [] { return std::vector<int>(); };
};

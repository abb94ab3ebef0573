// What the customers at the counter still want, those who have waited longest first.
#pragma once

#include <vector>

struct Wish {
    int dish;        // its code
    float waited;    // how much of the patience is gone, 0 to 1
    int place = -1;  // where it is being made
};

std::vector<Wish> WishesAtCounter();

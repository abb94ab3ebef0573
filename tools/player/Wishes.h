// What the customers at the counter still want, those who have waited longest first.
#pragma once

#include <vector>

std::vector<int> WishesAtCounter();  // the codes of the dishes

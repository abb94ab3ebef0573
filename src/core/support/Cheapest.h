// The element that costs least, with its cost; of equals the first. Each is weighed once, as that may take long:
// std::ranges::min_element would do it twice.
#pragma once

#include <utility>
#include <vector>

template <class T, class CostOf>
std::pair<const T*, float> Cheapest(const std::vector<T>& all, CostOf costOf) {
    std::pair<const T*, float> best{};
    for (const T& one : all)
        if (const float cost = costOf(one); !best.first || cost < best.second) best = {&one, cost};
    return best;
}

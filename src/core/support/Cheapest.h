// Finds the element that costs least, and its cost; the first one, if several cost the same. Each cost is computed only
// once, as that may take long: std::ranges::min_element would do it twice.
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

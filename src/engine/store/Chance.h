// The one source of chance. The same seed gives the same luck on every device, so a level can be played again.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <iterator>

namespace Chance {
void Seed(std::uint64_t seed);  // without it, every start of the game is different

int Range(int from, int below);  // from ... below - 1; an empty range gives from
float Range(float from, float to);

inline bool OneIn(int times) { return Range(0, times) == 0; }

// Picks one of a list that isn't empty.
template <class List>
decltype(auto) Pick(List&& list) {
    return std::begin(list)[Range(0, static_cast<int>(std::size(list)))];
}

// Finds what was drawn: the first entry whose bound isn't below the roll. With bounds of 9, 29 and 99, a roll of 0 to
// 99 gives the second entry in 20 of 100 cases.
template <class List, class Bound = std::identity>
auto Taken(const List& list, int roll, Bound bound = {}) {
    return std::ranges::find_if(
        list, [roll](int upTo) { return roll <= upTo; }, bound);
}
}  // namespace Chance

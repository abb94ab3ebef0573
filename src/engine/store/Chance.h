// The one source of chance. The same seed gives the same luck on every device, so a level can be played again.
#pragma once

#include <cstddef>
#include <cstdint>
#include <iterator>

namespace Chance {
void Seed(std::uint64_t seed);  // without it, every start of the game is different

int Range(int from, int below);  // from ... below - 1; an empty range gives from
float Range(float from, float to);

inline bool OneIn(int times) { return Range(0, times) == 0; }

// One of a list that isn't empty.
template <class List>
decltype(auto) Pick(List&& list) {
    return std::begin(list)[Range(0, static_cast<int>(std::size(list)))];
}
}  // namespace Chance

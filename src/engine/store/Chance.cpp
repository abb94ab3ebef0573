#include "engine/store/Chance.h"

#include <random>

namespace {
// The standard fixes this engine's numbers, but not those of its distributions: these differ from device to device.
std::mt19937 dice{std::random_device{}()};
}  // namespace

void Chance::Seed(std::uint64_t seed) {
    std::seed_seq parts{static_cast<std::uint32_t>(seed), static_cast<std::uint32_t>(seed >> 32)};
    dice.seed(parts);
}

int Chance::Range(int from, int below) {
    if (below <= from) return from;
    const std::uint64_t count = static_cast<std::uint64_t>(std::int64_t{below} - from);
    return static_cast<int>(from + static_cast<std::int64_t>(dice() * count >> 32));
}

float Chance::Range(float from, float to) {
    // In double, where nothing is rounded on the way that one processor might round otherwise.
    const double part = (dice() >> 8) * 0x1p-24;
    return static_cast<float>(from + (static_cast<double>(to) - from) * part);
}

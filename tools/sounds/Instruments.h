// The instruments of the recipes. Each plays one note into a single channel, about as loud as the others.
#pragma once

#include <cstdint>

#include "Recipe.h"

// Chance that turns out the same at every build and on every machine.
class Dice {
public:
    explicit Dice(uint32_t seed) : state(seed * 2654435761U + 1) {}
    double Next();  // 0 to 1
    double Around(double by) { return (2 * Next() - 1) * by; }

private:
    uint32_t state;
};

using Channel = std::vector<float>;

// `tune` shifts every pitch of the layer by a factor.
Channel PlayInstrument(const Layer& layer, double tune, Dice& dice);

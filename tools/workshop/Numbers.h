// Numbers as they stand in the files that the game reads: short, the same on every machine, and never "-0".
#pragma once

#include <cmath>
#include <nlohmann/json.hpp>

inline double Round(double number) { return std::round(number * 10000) / 10000 + 0.0; }

// Whole numbers are written without a point.
struct Neat {
    explicit Neat(double number) : value(Round(number)) {}
    friend bool operator==(const Neat& neat, double number) { return neat.value == number; }
    double value;
};

template <class Json>
void to_json(Json& json, const Neat& neat) {
    if (neat.value == std::floor(neat.value)) json = static_cast<long>(neat.value);
    else json = neat.value;
}

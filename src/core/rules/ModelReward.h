// A bundle of presents: what a goal, a wheel, a mail or a purchase gives the player.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"

struct ModelReward;

// One of the things that a reward can hold: a booster, or what has a field of its own.
struct Good {
    constexpr Good(Booster one) : booster(one) {}
    constexpr Good(int ModelReward::*one) : field(one) {}
    bool operator==(const Good&) const = default;

    std::optional<Booster> booster;
    int ModelReward::*field = nullptr;
};

struct ModelReward {
    int coin = 0;
    int whisk = 0;  // gems
    PerBooster<int> boosters;
    int infiniteHeart = 0;  // seconds
    int tickets = 0;
    int hearts = 0;  // no more than the player has room for

    int stars = 0;  // only shown as a present, as are the goods below: a gate takes the stars that levels bring
    int level = 0;
    int tie = 0;

    bool operator==(const ModelReward&) const = default;

    constexpr int& operator[](Good good) { return good.booster ? boosters[*good.booster] : this->*good.field; }
    constexpr int operator[](Good good) const { return good.booster ? boosters[*good.booster] : this->*good.field; }
};

// A reward of which the player gets only one good. A roll of 0 to 99 chooses it: the first good whose number in upTo
// isn't below the roll.
struct DrawnReward : ModelReward {
    ModelReward upTo;
};

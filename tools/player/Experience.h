// What a player has learnt about themselves: which kinds of evening they win. Plain numbers, as part of the diary.
#pragma once

#include <array>
#include <cstddef>

#include "core/state/GoalTypes.h"

class Experience {
public:
    // What counts in an evening; or that nobody may leave, which decides more.
    enum Kind { Guests, Coins, DoubledCoins, NobodyLeaves, kKinds };

    static Kind Of(const GoalType& goal, bool isDoubled) {
        if (goal.Has(GameSupport::NO_CUSTOMER_LEAVE)) return NobodyLeaves;
        return !goal.Has(GameSupport::COIN) ? Guests : isDoubled ? DoubledCoins : Coins;
    }

    // What was lost by far weighs as much as three near misses.
    void Note(int stars, Kind kind, bool isWon, bool isFarOff) {
        Past& past = all_[IndexOf(stars, kind)];
        past.played += isFarOff ? 3 : 1;
        past.won += isWon;
    }

    // A player who has never tried expects to win every second time.
    double Chance(int stars, Kind kind) const {
        const Past& past = all_[IndexOf(stars, kind)];
        return (past.won + 1.0) / (past.played + 2.0);
    }

private:
    struct Past {
        int played = 0, won = 0;
    };
    static std::size_t IndexOf(int stars, Kind kind) { return kKinds * static_cast<std::size_t>(stars - 1) + kind; }

    std::array<Past, std::size_t{3} * kKinds> all_{};
};

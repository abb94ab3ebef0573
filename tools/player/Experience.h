// What a player has learnt about themselves: which kinds of evening they win. Plain numbers, as part of the diary.
#pragma once

#include <array>
#include <cstddef>

class Experience {
public:
    enum Kind { Guests, Coins, DoubledCoins };  // what counts

    void Note(int stars, Kind kind, bool isWon) {
        Past& past = all_[IndexOf(stars, kind)];
        ++past.played;
        past.won += isWon;
    }

    // Whoever has never tried expects to win every second time.
    double Chance(int stars, Kind kind) const {
        const Past& past = all_[IndexOf(stars, kind)];
        return (past.won + 1.0) / (past.played + 2.0);
    }

private:
    struct Past {
        int played = 0, won = 0;
    };
    static std::size_t IndexOf(int stars, Kind kind) { return 3 * static_cast<std::size_t>(stars - 1) + kind; }

    std::array<Past, 9> all_{};
};

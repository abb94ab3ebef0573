// The twenty goals of an evening: what counts, how it ends, and the rules.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>

#include <map>
#include <tuple>

struct Goal {
    int number = 0;
    bool countsCoins = false;  // false: served customers count
    bool isTimed = false;      // false: it ends with the last customer
    bool noBurn = false;
    bool noBin = false;
    bool nobodyLeaves = false;
    int from = 0;  // the level that asks for it first

    bool AsksLike(const Goal& other) const {
        return std::tie(countsCoins, isTimed, noBurn, noBin, nobodyLeaves) ==
               std::tie(other.countsCoins, other.isTimed, other.noBurn, other.noBin, other.nobodyLeaves);
    }
    int Rules() const { return (noBurn ? 1 : 0) + (noBin ? 1 : 0) + (nobodyLeaves ? 1 : 0); }
};

std::map<int, Goal> ReadGoals(SQLite::Database& database);

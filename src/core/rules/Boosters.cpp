/*
 * Sorts the boosters by level, from DoubleCoins at 6 to FastCooking at 19.
 */
#include "core/rules/Boosters.h"

std::vector<Booster> BoostersAsMet() {
    std::vector<Booster> all;
    for (const BoosterRow& row : Boosters) all.push_back(row.id);
    std::ranges::sort(all, {}, [](Booster one) { return About(one).level; });
    return all;
}

// What can still win the evening: the bar above the kitchen and the offers of help ask here.
#pragma once

#include <optional>

namespace Reach {
constexpr int kMoreCustomers = 3;
constexpr int kMoreSeconds = 30;

constexpr float kTill = 1.8f;  // so much more a Golden Till earns; not 2: tips and combos aren't doubled

// Whether more guests or seconds, as often as `times`, will hardly be enough without a Golden Till, which is at hand,
// or can be bought with the gems that are left after gemsSpent.
bool CallsForTill(int gemsSpent, int times = 1);
// Only more guests or seconds can still win: a second chance alone brings neither.
bool CallsForMore();
// With help for so many gems. isForMore: it brings guests or seconds; else the player may buy these, too, for
// gemsForMore. Help that can't be paid wins nothing.
bool CanStillWin(int gems, bool isForMore, int gemsForMore);

// Where a number of customers has to be served: how many may leave hungry. Below 0, only more guests can still win.
std::optional<int> MayLeave();
bool IsEverybodyServed();  // and no other guest will come
}  // namespace Reach

// What can still win the evening: the bar above the kitchen and the offers of help ask here.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"

namespace Reach {
constexpr int kMoreCustomers = 3;
constexpr int kMoreSeconds = 30;
int Help();  // one of the two, whichever the evening counts

// An evening with a Golden Till earns so many times what it would earn without. It isn't 2, as tips and combos aren't
// doubled.
constexpr float kTill = 1.8f;
// A guest who still comes may bring so many times what the others brought on average: with luck, and usually.
constexpr float kLucky = 2, kUsual = 1.2f;

// How often the player has to buy more guests or seconds to win. 0: those who come anyway can be enough. None: nothing
// was earned, and nothing wins any more.
std::optional<int> TimesToHelp(float luck = kLucky);
// Whether once is only enough with a Golden Till, which is at hand, or can be bought after so many gems were spent.
bool CallsForTill(int gemsSpent);

// The booster that would have won the evening that was lost. None: no booster prevents what went wrong, or the player
// has yet to meet it.
std::optional<Booster> Lacked();

// Where a number of customers has to be served: how many may leave hungry. Below 0, only more guests can still win.
std::optional<int> MayLeave();
bool IsEverybodyServed();  // and no other guest will come
}  // namespace Reach

// What help could still win the evening, where that depends on the kitchen or on the player's stock. All that follows
// from the evening alone stands in core/state/OneEvening.h.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"

namespace Reach {
// How many times more an evening earns with a Golden Till. Less than 2, as tips and combos aren't doubled.
constexpr float kTill = 1.8f;

// Whether one purchase of help wins only together with a Golden Till, and the player has one, or can buy it after
// spending so many gems.
bool CallsForTill(int gemsSpent);

// The booster that would have won the evening that was lost. None: no booster prevents what went wrong, or the player
// has yet to meet it.
std::optional<Booster> Lacked();

bool IsEverybodyServed();  // all guests were served, and no other one will come
}  // namespace Reach

// What the kitchen and the player's stock tell about how the evening ends. Everything else stands in
// core/state/OneEvening.h.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"

namespace Reach {
// How many times more an evening earns with a Golden Till. Less than 2, as tips and combos aren't doubled.
constexpr float kTill = 1.8f;

// Whether one purchase of help is only enough with a Golden Till that the player has, or can buy after so many gems
// were spent.
bool CallsForTill(int gemsSpent);

// The booster that would have won the evening that was lost. None: no booster prevents what went wrong, or the player
// has yet to meet it.
std::optional<Booster> Lacked();

bool IsEverybodyServed();  // all guests were served, and no other one will come
}  // namespace Reach

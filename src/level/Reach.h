// What only the kitchen and the player's stock can tell about how the evening ends. The rest the evening knows itself:
// core/state/OneEvening.h.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"

namespace Reach {
// An evening with a Golden Till earns so many times what it would earn without. It isn't 2, as tips and combos aren't
// doubled.
constexpr float kTill = 1.8f;

// Whether one purchase of help is only enough with a Golden Till, which is at hand, or can be bought after so many gems
// were spent.
bool CallsForTill(int gemsSpent);

// The booster that would have won the evening that was lost. None: no booster prevents what went wrong, or the player
// has yet to meet it.
std::optional<Booster> Lacked();

bool IsEverybodyServed();  // and no other guest will come
}  // namespace Reach

// The boosters above the kitchen, as a person uses them: when the evening is in the balance, and they help most.
#pragma once

#include "core/rules/Boosters.h"

class InPlayBoost;

// The booster's button, when it is time to use it. Null: it isn't yet, or there is no booster left.
InPlayBoost* TimeFor(Booster booster);

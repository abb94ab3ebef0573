// The boosters above the kitchen, as a person uses them: when the evening is in the balance, and they help most.
#pragma once

#include "core/rules/Boosters.h"

class InPlayBoost;

// The button, when it is time for it. None: not yet, or there is none left.
InPlayBoost* TimeFor(Booster booster);

// The lesson that brings a booster gives the first one: the level takes none from the stock for it.
#pragma once

#include "core/rules/Boosters.h"

inline PerBooster<bool> GivenBoosters;

// The decoration of a restaurant, wherever the restaurant is seen.
#pragma once

#include <vector>

#include "decoration/ClickDecorate.h"

// Puts the chosen pieces into the spots of a kitchen's drawing.
std::vector<Ref<ClickDecorate>> Furnish(Object& canvas, const DecorateData& data);

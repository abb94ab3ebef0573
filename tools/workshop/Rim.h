// Food that flies to a guest wears a white rim, like a sticker: every drawing "dish-….svg" has a picture "…-rim" that
// is just this rim, filled. It is laid under all layers of the dish.
#pragma once

#include <string>

#include "Drawing.h"

namespace Rim {
constexpr double kRoom = 8;  // that its picture has around the drawing, in canvas units

bool IsWornBy(const std::string& file);
void LeaveOnlyRim(Drawing& drawing);
}  // namespace Rim
